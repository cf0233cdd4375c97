import { useRef } from 'react'
import type { GestureResponderEvent, NativeTouchEvent } from 'react-native'
import { touchesOn } from './touchesOn'

/** Two touches that are nearer to each other, in points, are one finger in a thick glove. */
const fingerWidth = 60

/**
 * React Native lets go of a button with the first finger that leaves the screen, and takes that for a press, though a
 * thumb only rests there. A press without a finger, as by screen readers, counts.
 */
export function useOwnPress(press: (event?: GestureResponderEvent) => void) {
  const began = useRef<NativeTouchEvent[]>([])
  const isOwn = ({ identifier, pageX, pageY }: NativeTouchEvent) =>
    began.current.some(
      (own) =>
        own.identifier === identifier || Math.hypot(own.pageX - pageX, own.pageY - pageY) <= fingerWidth,
    )
  return {
    begin: (event: GestureResponderEvent) => void (began.current = touchesOn(event)),
    end(event?: GestureResponderEvent) {
      // A browser hands over a key's own event, in which all that others have is missing.
      const touch = event && 'nativeEvent' in event ? event : undefined
      const left = touch?.nativeEvent.changedTouches ?? []
      if (!left.length || left.some(isOwn)) press(touch)
    },
  }
}
