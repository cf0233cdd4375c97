import { Alert, AppState, type AppStateStatus } from 'react-native'
import { systemAlert } from './'

test('waits while another app is in front, where it would never be seen', async () => {
  let turn = (_state: AppStateStatus) => {}
  jest.spyOn(AppState, 'addEventListener').mockImplementation((_, listener) => {
    turn = listener
    return { remove: () => undefined } as never
  })
  const show = jest
    .spyOn(Alert, 'alert')
    .mockImplementation((_title, _text, buttons) => buttons?.[1]?.onPress?.())
  AppState.currentState = 'background'
  const pressed = systemAlert('下载完成', '是否查看文件？', ['打开', '取消'])
  await new Promise((resolve) => setTimeout(resolve))
  expect(show).not.toHaveBeenCalled()
  turn('active')
  expect(await pressed).toBe(1)
})
