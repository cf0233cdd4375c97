import type { GestureResponderEvent } from 'react-native'
import { pressTime } from './usePressGuard'

/** The longest time between the two taps, in milliseconds. */
const doubleTap = 500
/** The greatest distance between the two taps, in points. */
const reach = 30

type Touch = { x: number; y: number; time: number }
let touched: Touch | undefined
let last: Touch | undefined

/**
 * The presses of a button that takes something out of a list. The next row moves under the finger: the second half of
 * a double tap must not take that out too.
 */
export const removal = (remove?: (() => unknown) | null) => ({
  onPressIn(event: GestureResponderEvent) {
    const { pageX: x, pageY: y } = event.nativeEvent
    touched = { x, y, time: pressTime(event) }
  },
  onPress() {
    const touch = touched
    touched = undefined
    const before = last
    const isSecond = touch && before && touch.time - before.time < doubleTap
    if (isSecond && Math.hypot(touch.x - before.x, touch.y - before.y) < reach) return
    last = touch
    remove?.()
  },
})
