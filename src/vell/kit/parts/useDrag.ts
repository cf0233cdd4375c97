import { useLayoutEffect, useState } from 'react'
import { PanResponder } from 'react-native'
import type { PanResponderGestureState as Gesture } from 'react-native'
import { isBrowser } from '@/phone/platform'

type Drag = {
  /** Whether a touch, or only its move, is this drag. */
  starts: (gesture: Gesture) => boolean
  onStart?: () => void
  onMove: (gesture: Gesture) => void
  /** Gets no gesture when the system has broken the drag off. */
  onEnd: (gesture?: Gesture) => void
}

/** A mouse that lets go after a drag also clicks what lies under it. */
function passOverClick() {
  if (!isBrowser) return
  const stop = (event: Event) => event.stopPropagation()
  addEventListener('click', stop, true)
  setTimeout(() => removeEventListener('click', stop, true))
}

/** Outlives redraws, which would otherwise start the gesture anew. */
function createDragger() {
  let drag: Drag | undefined
  const { panHandlers } = PanResponder.create({
    // The way counts from here on, and a busy phone tells of a quick move only once.
    onStartShouldSetPanResponder: (_, gesture) => drag?.starts(gesture) ?? false,
    onMoveShouldSetPanResponder: (_, gesture) => drag?.starts(gesture) ?? false,
    onPanResponderGrant: () => drag?.onStart?.(),
    onPanResponderMove: (_, gesture) => drag?.onMove(gesture),
    // Once it moves, the list around it may not take the finger.
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, gesture) => {
      if (gesture.dx || gesture.dy) passOverClick()
      drag?.onEnd(gesture)
    },
    onPanResponderTerminate: () => drag?.onEnd(),
  })
  return { panHandlers, follow: (latest: Drag) => void (drag = latest) }
}

/** Handlers for a box that is dragged. */
export function useDrag(drag: Drag) {
  const [{ panHandlers, follow }] = useState(createDragger)
  useLayoutEffect(() => follow(drag))
  return panHandlers
}
