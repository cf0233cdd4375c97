import { act, fireEvent, render, screen, within } from '@testing-library/react-native'
import { Text, View } from 'react-native'
import { loadLayout } from '../../../scripts/tools/layOut'
import { Button } from './Button'
import { Card } from './Card'

const press = (name: string) => fireEvent.press(screen.getByRole('button', { name }))

test('a double tap presses once, a later tap again', () => {
  jest.useFakeTimers()
  const onPress = jest.fn()
  render(<Button onPress={onPress}>提交</Button>)
  press('提交')
  press('提交')
  expect(onPress).toHaveBeenCalledTimes(1)
  act(() => jest.advanceTimersByTime(300))
  press('提交')
  expect(onPress).toHaveBeenCalledTimes(2)
  jest.useRealTimers()
})

test('a disabled button tells why, a busy one is silent', () => {
  const [onPress, onPressDisabled] = [jest.fn(), jest.fn()]
  const { rerender } = render(
    <Button disabled onPress={onPress} onPressDisabled={onPressDisabled}>
      提交
    </Button>,
  )
  press('提交')
  expect(onPressDisabled).toHaveBeenCalledTimes(1)
  rerender(
    <Button loading onPress={onPress}>
      提交
    </Button>,
  )
  press('提交')
  expect(onPress).not.toHaveBeenCalled()
})

test('a busy button leaves its neighbours where they are', async () => {
  const layOut = await loadLayout()
  const roomBeside = (loading: boolean) => {
    render(
      <View style={{ flexDirection: 'row' }}>
        <Button loading={loading}>复制</Button>
        <Text style={{ flex: 1 }}>编辑</Text>
      </View>,
    )
    return layOut(screen.toJSON()).texts.find(({ text }) => text === '编辑')!.width
  }
  expect(roomBeside(true)).toBe(roomBeside(false))
})

test("an iPhone's VoiceOver finds the buttons in a card that opens, and one without any as a whole", () => {
  const card = (isOpen: boolean) => (
    <Card onPress={jest.fn()}>
      <Text>线索</Text>
      {isOpen ? <Button>转派</Button> : null}
    </Card>
  )
  const found = () => screen.getAllByRole('button').map((one) => within(one).queryByText('线索') !== null)
  const { rerender } = render(card(true))
  expect(found()).toEqual([false])
  rerender(card(false))
  expect(found()).toEqual([true])
})
