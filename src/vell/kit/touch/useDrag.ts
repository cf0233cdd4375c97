import { useLayoutEffect, useState } from 'react'
import { PanResponder } from 'react-native'
import type { GestureResponderEvent, PanResponderGestureState as Gesture } from 'react-native'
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

function passOn(event: Event) {
  const isGone = event.target instanceof Node && !event.target.isConnected
  if (isGone) setTimeout(() => document.dispatchEvent(event)) // not at once: it is still being told
}

/**
 * A browser tells of a finger only to the element that it first touched. When that is taken out, as a row of a list that
 * loads anew, the page would never hear that the finger has let go.
 */
function keepHearing({ target }: GestureResponderEvent) {
  if (!isBrowser) return
  const touched = target as unknown as EventTarget
  for (const type of ['touchmove', 'touchend', 'touchcancel']) touched.addEventListener(type, passOn)
}

/** Outlives redraws, which would otherwise start the gesture anew. */
function createDragger() {
  let drag: Drag | undefined
  /** How far the finger was when the drag began: a busy phone tells of a quick move only once, and that begins it. */
  let lead = { dx: 0, dy: 0 }
  const starts = (_: unknown, gesture: Gesture) => {
    lead = { dx: gesture.dx, dy: gesture.dy }
    return drag?.starts(gesture) ?? false
  }
  /** React Native counts the way from there on. */
  const whole = (gesture: Gesture) => ({
    ...gesture,
    dx: lead.dx + gesture.dx,
    dy: lead.dy + gesture.dy,
  })
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: starts, // a quick mouse has left the box by its first move
    onMoveShouldSetPanResponder: starts,
    onPanResponderGrant(event) {
      keepHearing(event)
      drag?.onStart?.()
    },
    onPanResponderMove: (_, gesture) => drag?.onMove(whole(gesture)),
    // Once it moves, the list around it may not take the finger.
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, gesture) => {
      const way = whole(gesture)
      if (way.dx || way.dy) passOverClick()
      drag?.onEnd(way)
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
