import { Dimensions } from 'react-native'
import type { GestureResponderEvent } from 'react-native'

let onStrip: object | undefined
let isStripTouched = false

/** Of what itself scrolls sideways: a swipe there turns none of the tabs around it. */
export const stripTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (onStrip = nativeEvent),
}

/** As near to the screen's side as the phone's own swipe begins, which leads back. */
const edge = 24
/** So far on, the phone has taken that swipe: tabs that had begun to turn would go on behind the leaving screen. */
const way = 40

let start = 0
const mayLeadBack = (x: number) =>
  Math.min(start, Dimensions.get('window').width - start) < edge && Math.abs(x - start) < way

/** Of the view around tabs, which take a swipe before anything in them does. */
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
