import { Dimensions } from 'react-native'
import type { GestureResponderEvent } from 'react-native'
import { isIOS } from '@/phone/platform'

let onStrip: object | undefined
let isStripTouched = false

/** For what scrolls sideways inside of tabs: a swipe there doesn't change the tab. */
export const stripTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (onStrip = nativeEvent),
}

/** So many points from the screen's edge the phone's own swipe may begin, which closes the screen. */
export const backEdge = isIOS ? 50 : 24
/** After so many points the phone has taken that swipe. Until then tabs wait, or they would change as the screen closes. */
const way = 40

let start = 0
/** An iPhone's swipe back begins at the left edge, Android's at either one. */
const isAtSide = () => start < backEdge || (!isIOS && Dimensions.get('window').width - start < backEdge)
const mayLeadBack = (x: number) => isAtSide() && Math.abs(x - start) < way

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
