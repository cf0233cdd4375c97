import { act, render, screen, userEvent } from '@testing-library/react-native'
import { Text } from 'react-native'
import { store, useStore } from './store'

const drawn = jest.fn()
const pressed = jest.fn()

function Greeting() {
  const { state } = useStore()
  drawn()
  return <Text onPress={() => pressed(state.merchant)}>{state.userInfo.name}</Text>
}

test('a screen is drawn again for what it shows only, and its buttons see the state of the moment', async () => {
  store.setState({ userInfo: { name: '李工' }, merchant: {} })
  render(<Greeting />)
  act(() => store.setState({ merchant: { storeName: '光谷店' } }))
  expect(drawn).toHaveBeenCalledTimes(1)
  await userEvent.press(screen.getByText('李工'))
  expect(pressed).toHaveBeenLastCalledWith({ storeName: '光谷店' })
  act(() => store.setState({ userInfo: { name: '王工' } }))
  expect(screen.getByText('王工')).toBeVisible()
})
