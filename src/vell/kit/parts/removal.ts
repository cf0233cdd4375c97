import type { GestureResponderEvent } from 'react-native'

type Spot = { x: number; y: number }

/** Milliseconds of an unhurried thumb. */
const doubleTap = 500
/** Points; it does not meet the very same one again. */
const reach = 30

let touched: Spot | undefined
let last: { time: number; spot: Spot } | undefined

/**
 * The presses of a button that takes something out of a list. What follows moves under the finger: the second half of
 * a double tap was not meant for it.
 */
export const removal = (remove?: (() => unknown) | null) => ({
  onPressIn({ nativeEvent }: GestureResponderEvent) {
    touched = { x: nativeEvent.pageX, y: nativeEvent.pageY }
  },
  onPress() {
    const spot = touched
    touched = undefined
    const time = performance.now()
    const isSecond = last && time - last.time < doubleTap
    if (spot && last && isSecond && Math.hypot(spot.x - last.spot.x, spot.y - last.spot.y) < reach) return
    last = spot && { time, spot }
    remove?.()
  },
})
