import { Dimensions } from 'react-native'
import type { GestureResponderEvent } from 'react-native'

let onStrip: object | undefined
let isStripTouched = false

/** For what scrolls sideways inside of tabs: a swipe there doesn't change the tab. */
export const stripTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (onStrip = nativeEvent),
}

/** So many points from the screen's edge the phone's own swipe begins, which closes the screen. */
const edge = 24
/** After so many points the phone has taken that swipe. Until then tabs wait, or they would change as the screen closes. */
const way = 40

let start = 0
const mayLeadBack = (x: number) =>
  Math.min(start, Dimensions.get('window').width - start) < edge && Math.abs(x - start) < way

/** For the view around tabs: they would take each swipe before anything in them does. */
export const tabTouches = {
  onTouchStart({ nativeEvent }: GestureResponderEvent) {
    isStripTouched = nativeEvent === onStrip
    start = nativeEvent.touches[0]?.pageX ?? 0
  },
  onMoveShouldSetResponderCapture(event: GestureResponderEvent) {
    if (isStripTouched || mayLeadBack(event.nativeEvent.pageX)) event.stopPropagation()
    return false
  },
}
