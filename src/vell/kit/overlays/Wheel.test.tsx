import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Wheel } from './Wheel'

const at = (pageY: number, locationY = 100, timestamp = pageY) => {
  const touch = { identifier: 0, pageY, locationY, timestamp }
  return { nativeEvent: { ...touch, changedTouches: [touch] } }
}

test('a drag that the system breaks off leaves the wheel on what counts', () => {
  jest.useFakeTimers()
  const onChange = jest.fn()
  render(<Wheel label="日" choices={[1, 2, 3, 4, 5]} value={2} textOf={String} onChange={onChange} />)
  const wheel = screen.getByLabelText('日')
  /** All others are drawn paler. */
  const inTheMiddle = () =>
    screen.getAllByText(/./).find(({ props }) => props.style.opacity === 1)?.props.children
  fireEvent(wheel, 'responderGrant', at(500))
  fireEvent(wheel, 'responderMove', at(400))
  expect(inTheMiddle()).toBe('4')
  fireEvent(wheel, 'responderTerminate', at(400))
  act(() => jest.advanceTimersByTime(1000))
  expect(inTheMiddle()).toBe('2')
  expect(onChange).not.toHaveBeenCalled()
})

test('a thumb that rolls in its glove chooses the row that it taps', () => {
  const onChange = jest.fn()
  render(<Wheel label="日" choices={[1, 2, 3, 4, 5]} value={2} textOf={String} onChange={onChange} />)
  const wheel = screen.getByLabelText('日')
  fireEvent(wheel, 'responderGrant', at(500, 140, 1000))
  fireEvent(wheel, 'responderMove', at(508, 148, 1016))
  fireEvent(wheel, 'responderRelease', at(508, 148, 1032))
  expect(onChange.mock.calls).toEqual([[3]])
})
