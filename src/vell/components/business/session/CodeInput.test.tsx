import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { TextInput } from 'react-native'
import { Touchable } from '@/kit/Touchable'
import { CodeInput } from './CodeInput'

/** React Native asks the phone for the focus only while it believes the field to be without. */
function openField() {
  render(<CodeInput value="12" onChange={jest.fn()} />)
  const field = screen.UNSAFE_getByType(TextInput)
  const asked = jest.fn()
  let isBelieved = false
  jest.mocked(field.instance.blur).mockImplementation(() => (isBelieved = false))
  jest.mocked(field.instance.focus).mockImplementation(() => {
    if (!isBelieved) asked()
    isBelieved = true
  })
  return { field, asked }
}

beforeEach(() => jest.useFakeTimers())
afterEach(() => jest.useRealTimers())

test('asks for the focus until the phone gives it, since a dialog that is leaving may still keep it', () => {
  const { field, asked } = openField()
  act(() => jest.advanceTimersByTime(310))
  expect(asked).toHaveBeenCalledTimes(2)
  fireEvent(field, 'focus', {})
  act(() => jest.advanceTimersByTime(1000))
  expect(asked).toHaveBeenCalledTimes(2)
})

test('a pressed cell brings back the keyboard that was closed while the field kept the focus', () => {
  const { field, asked } = openField()
  act(() => jest.advanceTimersByTime(110))
  fireEvent(field, 'focus', {})
  asked.mockClear()
  fireEvent.press(screen.UNSAFE_getAllByType(Touchable)[1]!)
  expect(asked).toHaveBeenCalledTimes(1)
})
