import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { Wheel } from './Wheel'

const at = (pageY: number) => ({ nativeEvent: { pageY, locationY: 100, timestamp: pageY } })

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
