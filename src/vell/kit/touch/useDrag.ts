import { useLayoutEffect, useState } from 'react'
import { PanResponder } from 'react-native'
import type { GestureResponderEvent, PanResponderGestureState as Gesture } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { touchesOn } from './touchesOn'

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

/** What the responder keeps of a finger, from its touch on. */
type Finger = Record<'startPageX' | 'startPageY' | 'currentPageX' | 'currentPageY', number> &
  Record<'startTimeStamp' | 'currentTimeStamp', number> & { touchActive: boolean }

const wayOf = ({ startPageX, startPageY, currentPageX, currentPageY }: Finger) => ({
  dx: currentPageX - startPageX,
  dy: currentPageY - startPageY,
})

type Told = GestureResponderEvent & { touchHistory: { touchBank: (Finger | undefined)[] } }

/** Of the fingers that an event names, the one that has come farthest: Android also names a palm that rests. */
function fingerOf(event: GestureResponderEvent) {
  const { touchBank } = (event as Told).touchHistory
  const farOf = (finger: Finger) => Math.hypot(...Object.values(wayOf(finger)))
  const fingers = touchesOn(event).flatMap(({ identifier }) => touchBank[Number(identifier)] ?? [])
  return fingers.sort((one, other) => farOf(other) - farOf(one))[0]
}

/** Outlives redraws, which would otherwise start the gesture anew. */
function createDragger() {
  let drag: Drag | undefined
  /** The one that drags: others may touch the screen meanwhile, and leave it. */
  let finger: Finger | undefined
  let gesture: Gesture
  let endedAt = 0
  /**
   * The gesture's way is the mean of all fingers, though a thumb may only rest: of several, the event's own counts. One
   * that was there during the last drag goes on by the gesture, which has begun anew, and only alone: else a swipe of two
   * fingers would turn two tabs.
   */
  const starts = (event: GestureResponderEvent, latest: Gesture) => {
    const own = latest.numberActiveTouches > 1 ? fingerOf(event) : undefined
    if (own && own.startTimeStamp <= endedAt) return false
    return drag?.starts(own ? { ...latest, ...wayOf(own), moveX: own.currentPageX } : latest) ?? false
  }
  const end = (isLetGo = false) => {
    if (!finger) return
    const way = wayOf(finger)
    endedAt = finger.currentTimeStamp
    finger = undefined
    if (isLetGo && (way.dx || way.dy)) passOverClick()
    drag?.onEnd(isLetGo ? { ...gesture, ...way } : undefined)
  }
  const lift = () => finger?.touchActive || end(true)
  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: starts, // a quick mouse has left the box by its first move
    onMoveShouldSetPanResponder: (event, latest) => finger !== undefined || starts(event, latest),
    onPanResponderGrant(event, latest) {
      if (finger) return // it goes on: only another one has left
      finger = fingerOf(event)
      if (!finger) return
      keepHearing(event)
      gesture = latest
      drag?.onStart?.()
    },
    onPanResponderMove: () => finger && drag?.onMove({ ...gesture, ...wayOf(finger) }),
    // Once it moves, the list around it may not take the finger.
    onPanResponderTerminationRequest: () => false,
    // A list that scrolls keeps the finger, which an iPhone tells only after the start.
    onPanResponderReject: () => end(),
    // A browser lets go of the box with the last finger only. That one's end is no release when the touch was broken off.
    onPanResponderEnd: ({ nativeEvent }) => nativeEvent.touches.length > 0 && lift(),
    onPanResponderRelease: lift,
    onPanResponderTerminate: () => end(),
  })
  return {
    // Phones let go of the box with the first finger: until this one moves on, they tell of its end in no other way.
    panHandlers: { ...panHandlers, onTouchEnd: lift, onTouchCancel: () => end() },
    follow: (latest: Drag) => void (drag = latest),
  }
}

/** Handlers for a box that is dragged. */
export function useDrag(drag: Drag) {
  const [{ panHandlers, follow }] = useState(createDragger)
  useLayoutEffect(() => follow(drag))
  return panHandlers
}
