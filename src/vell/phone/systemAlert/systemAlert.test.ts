import { turnApp } from '../../../../scripts/tools/turnApp'
import { Alert } from 'react-native'
import { systemAlert } from './'

/** What stands on the screen: the titles, and how to press their second button. */
const shown: { title: string; press?: () => void }[] = []
jest
  .spyOn(Alert, 'alert')
  .mockImplementation((title, _text, buttons) => shown.push({ title, press: buttons?.[1]?.onPress }))

const settle = () => new Promise((resolve) => setTimeout(resolve))
const titles = () => shown.map(({ title }) => title)

test('questions wait for the app to be in front, and for one another', async () => {
  turnApp('background')
  const answers = ['合同', '账单', '照片'].map((title) =>
    systemAlert(title, '是否查看文件？', ['打开', '取消']),
  )
  await settle()
  expect(titles()).toEqual([])
  turnApp('active')
  await settle()
  expect(titles()).toEqual(['合同'])
  shown[0]?.press?.()
  expect(await answers[0]).toBe(1)
  await settle()
  expect(titles()).toEqual(['合同', '账单'])

  turnApp('background') // the second was lost on the way
  turnApp('active')
  await settle()
  expect(titles()).toEqual(['合同', '账单', '照片'])
})
