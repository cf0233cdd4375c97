import { act, fireEvent, render, screen } from '@testing-library/react-native'
import { OUTDATED } from '@/phone/noConnection'
import { restartApp } from '@/phone/shell'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import { Text } from './Text'
import { lazyPart } from './lazyPart'

jest.mock('@/phone/shell', () => ({ restartApp: jest.fn() }))

test('a part whose file an update has removed brings the new page, once its user gives up what he has typed', async () => {
  const Part = lazyPart(
    () => Promise.reject(new Error(OUTDATED)),
    ({ retry }) => <Text onPress={retry}>加载失败</Text>,
  )
  const answers = [false, true]
  eventEmitter.addListener(overlayEvents.ask, ({ answer }) => answer(answers.shift() ?? false))
  render(<Part />)
  for (const restarts of [0, 1]) {
    await act(async () => undefined)
    await act(async () => fireEvent.press(screen.getByText('加载失败')))
    // Counts all calls so far: a no leaves it at 0.
    expect(restartApp).toHaveBeenCalledTimes(restarts)
  }
})
