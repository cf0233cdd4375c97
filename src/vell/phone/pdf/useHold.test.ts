import { renderHook } from '@testing-library/react-native'
import type { GestureResponderEvent } from 'react-native'
import { useHold } from './useHold'

test('a document keeps its swiper from a touch while two fingers are on it, and while its page is enlarged', () => {
  const hold = renderHook(() => useHold()).result.current
  let time = 0
  /** Whether the touch is held, after which the page may have another scale. */
  const touch = (fingers: number, scale?: number, pause = 1000) => {
    const event = { nativeEvent: { touches: Array(fingers), timestamp: (time += pause) } }
    const isHeld = hold.onStartShouldSetResponder(event as unknown as GestureResponderEvent)
    hold.onTouchStart(event as unknown as GestureResponderEvent)
    if (scale) hold.onScaleChanged(scale)
    return isHeld
  }
  // Scrolling on to a wider page enlarges nothing.
  expect([touch(1, 1.4), touch(1)]).toEqual([false, false])
  expect([touch(2, 2), touch(1), touch(2, 1), touch(1)]).toEqual([true, true, true, false])
  expect([touch(1, 1.75, 100), touch(1)]).toEqual([false, true])
})
