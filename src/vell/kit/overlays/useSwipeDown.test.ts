import { renderHook } from '@testing-library/react-native'
import type { GestureResponderEvent } from 'react-native'
import { useSwipeDown } from './useSwipeDown'

/** The responder's own record of the one finger. */
const touch = {}

/** One finger that has come from `before` to `now`, as the system's responder tells it. */
function finger(before: number, now: number, time: number, touchActive = true) {
  Object.assign(touch, {
    touchActive,
    startPageX: 100,
    startPageY: 0,
    previousPageX: 100,
    previousPageY: before,
    previousTimeStamp: time - 50,
    currentPageX: 100,
    currentPageY: now,
    currentTimeStamp: time,
  })
  const touchHistory = {
    touchBank: [touch],
    numberActiveTouches: 1,
    indexOfSingleActiveTouch: 0,
    mostRecentTimeStamp: time,
  }
  const nativeEvent = { changedTouches: [{ identifier: 0 }] }
  return { touchHistory, nativeEvent, persist: () => undefined } as unknown as GestureResponderEvent
}

test.each([
  [30, 0],
  [120, 1],
])('a sheet that is drawn anew while it is dragged down by %d closes %d times', async (way, times) => {
  const closed = jest.fn()
  const { result, rerender } = await renderHook(() => useSwipeDown(() => closed()))
  result.current.panHandlers.onResponderGrant?.(finger(0, 0, 100))
  result.current.panHandlers.onResponderMove?.(finger(0, way - 5, 1000))
  await rerender(undefined)
  result.current.panHandlers.onResponderMove?.(finger(way - 5, way, 1050))
  result.current.panHandlers.onResponderRelease?.(finger(way, way, 1100, false))
  expect(closed).toHaveBeenCalledTimes(times)
})

test('a busy phone tells of a quick swipe by its last move only', async () => {
  const closed = jest.fn()
  const { result } = await renderHook(() => useSwipeDown(() => closed()))
  const { panHandlers } = result.current
  const swipe = finger(0, 100, 1000)
  panHandlers.onMoveShouldSetResponderCapture?.(swipe)
  expect(panHandlers.onMoveShouldSetResponder?.(swipe)).toBe(true)
  panHandlers.onResponderGrant?.(swipe)
  panHandlers.onResponderMove?.(swipe)
  panHandlers.onResponderRelease?.(finger(100, 100, 1100, false))
  expect(closed).toHaveBeenCalledTimes(1)
})
