import { Dimensions } from 'react-native'
import type { GestureResponderEvent } from 'react-native'
import { isIOS } from '@/phone/platform'

let onStrip: object | undefined

/** For what scrolls sideways inside of pages: a swipe there doesn't turn them. */
export const stripTouches = {
  onTouchStart: ({ nativeEvent }: GestureResponderEvent) => void (onStrip = nativeEvent),
}

/** Told by a view around strips, which hears of a touch after they do. */
export const isOnStrip = ({ nativeEvent }: GestureResponderEvent) => nativeEvent === onStrip

/** So many points from the screen's edge the phone's own swipe may begin, which closes the screen. */
export const backEdge = isIOS ? 50 : 24
/** After so many points the phone has taken that swipe. Until then pages wait, or they would turn as the screen closes. */
const way = 40

/** Whether a swipe from `start` on may be the phone's own: an iPhone's begins at the left edge, Android's at either one. */
export const mayLeadBack = (start: number, dx: number) =>
  Math.abs(dx) < way && (start < backEdge || (!isIOS && Dimensions.get('window').width - start < backEdge))
