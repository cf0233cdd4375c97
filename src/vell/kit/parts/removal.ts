import type { GestureResponderEvent } from 'react-native'
import { pressTime } from './usePressGuard'

/** Milliseconds of an unhurried thumb. */
const doubleTap = 500
/** Points; it does not meet the very same one again. */
const reach = 30

type Touch = { x: number; y: number; time: number }
let touched: Touch | undefined
let last: Touch | undefined

/**
 * The presses of a button that takes something out of a list. What follows moves under the finger: the second half of
 * a double tap was not meant for it.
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
