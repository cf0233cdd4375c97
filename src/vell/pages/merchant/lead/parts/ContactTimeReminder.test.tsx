import { act, render, screen } from '@testing-library/react-native'
import { ContactTimeReminder } from './ContactTimeReminder'

const inAMinuteAndAHalf = { targetTime: '2026-03-10 12:01:30', currentTime: '2026-03-10 12:00:00' }

const text = () => screen.getByText(/联系/)

test('a countdown goes on while the phone sleeps, and while its row is out of sight', () => {
  jest.useFakeTimers()
  const first = render(<ContactTimeReminder {...inAMinuteAndAHalf} />)
  expect(text()).toHaveTextContent('建议在12:01前联系客户（剩余01:30）')
  act(() => jest.advanceTimersByTime(2000))
  expect(text()).toHaveTextContent('建议在12:01前联系客户（剩余01:28）')

  // Nothing ticks in a phone that sleeps.
  jest.setSystemTime(Date.now() + 60_000)
  act(() => jest.advanceTimersByTime(1000))
  expect(text()).toHaveTextContent('建议在12:01前联系客户（剩余00:27）')
  first.unmount()

  jest.setSystemTime(Date.now() + 10_000)
  const second = render(<ContactTimeReminder {...inAMinuteAndAHalf} inDetail />)
  expect(text()).toHaveTextContent('建议在12:01前联系客户（剩余00:17），抢占成单先机')
  act(() => jest.advanceTimersByTime(17_000))
  expect(text()).toHaveTextContent('请尽快联系，抢占成单先机')

  second.rerender(<ContactTimeReminder targetTime="2026-03-10 13:20:00" currentTime="2026-03-10 13:05:00" />)
  expect(text()).toHaveTextContent('建议在13:20前联系客户（剩余15:00）')
})
