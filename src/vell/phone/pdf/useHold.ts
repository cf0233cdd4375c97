import { useState } from 'react'
import type { GestureResponderEvent } from 'react-native'

/** Milliseconds between the taps of a double tap. */
const doubleTap = 300

/**
 * For a document in a swiper: the swiper takes each touch that drifts sideways, unless the document holds it. It does
 * while its page is enlarged, and whenever two fingers are about to do that.
 */
function createHold() {
  let isEnlarged = false
  let isZooming = false
  let tappedAt = -Infinity
  const hasTwo = ({ nativeEvent }: GestureResponderEvent) => nativeEvent.touches.length > 1
  return {
    onTouchStart(event: GestureResponderEvent) {
      const { timestamp } = event.nativeEvent
      isZooming = hasTwo(event) || timestamp - tappedAt < doubleTap
      tappedAt = timestamp
    },
    onScaleChanged(scale: number) {
      // It is also told when a wider page comes into sight.
      if (isZooming) isEnlarged = scale > 1.01
    },
    onStartShouldSetResponder: (event: GestureResponderEvent) => isEnlarged || hasTwo(event),
    // Phones let go of it with the first of two fingers: the other one goes on.
    onMoveShouldSetResponder: () => isEnlarged,
    onResponderTerminationRequest: () => false,
  }
}

export const useHold = () => useState(createHold)[0]
