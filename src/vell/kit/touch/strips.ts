import type { WheelEvent } from 'react'
import { Dimensions } from 'react-native'
import { isBrowser, isIOS } from '@/phone/platform'

type Press = { nativeEvent: object }

let onStrip: object | undefined
const notePress = ({ nativeEvent }: Press) => void (onStrip = nativeEvent)

/** A mouse has but its wheel: where that scrolls no page, it scrolls the strip. With Shift the browser does so by itself. */
function turnWheel({ currentTarget: strip, deltaX, deltaY, shiftKey, ctrlKey }: WheelEvent<Element>) {
  if (deltaX || shiftKey || ctrlKey) return
  for (let at = strip.parentElement; at; at = at.parentElement)
    if (/auto|scroll/.test(getComputedStyle(at).overflowY)) return
  strip.scrollBy(deltaY, 0)
}

/** For what scrolls sideways inside of pages: a swipe there doesn't turn them. */
export const stripTouches = {
  onTouchStart: notePress,
  ...(isBrowser && { onPointerDown: notePress, onWheel: turnWheel }),
}

/** In a field a mouse selects text. */
const isSelecting = (event: Partial<PointerEvent>) =>
  event.pointerType === 'mouse' && event.target instanceof Element && event.target.matches('input, textarea')

/** Told by a view around strips, which hears of a press after they do. */
export const isOnStrip = ({ nativeEvent }: Press) => nativeEvent === onStrip || isSelecting(nativeEvent)

/** So many points from the screen's edge the phone's own swipe may begin, which closes the screen. */
export const backEdge = isIOS ? 50 : 24
/** After so many points the phone has taken that swipe. Until then pages wait, or they would turn as the screen closes. */
const way = 40

/** Whether a swipe from `start` on may be the phone's own: an iPhone's begins at the left edge, Android's at either one. */
export const mayLeadBack = (start: number, dx: number) =>
  Math.abs(dx) < way && (start < backEdge || (!isIOS && Dimensions.get('window').width - start < backEdge))
