import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { DeviceEventEmitter, TextInput } from 'react-native'
import '.'

jest.mock('../platform', () => ({ isAndroid: true }))
jest.unmock('react-native/Libraries/Components/TextInput/TextInput')

const keyboard = (turn: 'Hide' | 'Show') => act(() => DeviceEventEmitter.emit(`keyboardDid${turn}`, {}))

test('a field is left once its keyboard was closed, but not while another field changes the keyboard', () => {
  jest.useFakeTimers()
  render(
    <>
      <TextInput aria-label="手机号" />
      <TextInput aria-label="验证码" />
    </>,
  )
  fireEvent(screen.getByLabelText('手机号'), 'focus', {})
  keyboard('Hide')
  fireEvent(screen.getByLabelText('验证码'), 'focus', {})
  const { blur } = TextInput.State.currentlyFocusedInput()
  jest.runOnlyPendingTimers() // its keyboard comes late
  for (const turn of ['Show', 'Hide', 'Show'] as const) keyboard(turn)
  jest.runOnlyPendingTimers()
  expect(blur).not.toHaveBeenCalled()
  keyboard('Hide')
  jest.runOnlyPendingTimers()
  expect(blur).toHaveBeenCalledTimes(1)
})
