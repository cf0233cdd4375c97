import { useLayoutEffect, useRef, useState } from 'react'
import { PanResponder } from 'react-native'
import type { GestureResponderEvent, View } from 'react-native'
import { tapSlack } from '../touch/touchStyles'
import type { MapCamera } from './MapCamera'
import { spotAt, unproject } from './projection'
import type { Position, Spot } from './projection'

type Options = {
  scrolls: boolean
  zooms: boolean
  onPress?: (position: Position) => void
}
/** The middle of the fingers and how far they lie apart. */
type Fingers = Spot & { count: number; spread: number }

const doubleTap = { time: 300, distance: 30 }

function readFingers({ nativeEvent }: GestureResponderEvent): Fingers {
  const touches = nativeEvent.touches?.length ? nativeEvent.touches : [nativeEvent]
  const [one, other] = touches
  if (!one) return { x: nativeEvent.pageX, y: nativeEvent.pageY, count: 1, spread: 0 }
  if (!other) return { x: one.pageX, y: one.pageY, count: 1, spread: 0 }
  return {
    x: (one.pageX + other.pageX) / 2,
    y: (one.pageY + other.pageY) / 2,
    count: 2,
    spread: Math.hypot(one.pageX - other.pageX, one.pageY - other.pageY),
  }
}

/** Outlives redraws, which would otherwise end the gesture. */
function createGestures(camera: MapCamera) {
  let options: Options = { scrolls: true, zooms: true }
  let frame: View | null = null
  /** The map's centre on the page. */
  let centre: Spot = { x: 0, y: 0 }
  let last: Fingers | undefined
  let isMoved = false
  let lastTap = { x: 0, y: 0, time: 0 }

  const measure = () =>
    frame?.measure((_x, _y, width, height, pageX, pageY) => {
      centre = { x: pageX + width / 2, y: pageY + height / 2 }
    })
  const fromCentre = ({ x, y }: Spot) => ({ x: x - centre.x, y: y - centre.y })

  const tap = (at: Spot) => {
    const isSecond =
      Date.now() - lastTap.time < doubleTap.time &&
      Math.hypot(at.x - lastTap.x, at.y - lastTap.y) < doubleTap.distance
    lastTap = { ...at, time: isSecond ? 0 : Date.now() }
    const offset = fromCentre(at)
    if (isSecond && options.zooms) {
      camera.grab()
      camera.fly(camera.zoomed(1, offset), 250)
    } else options.onPress?.(unproject(spotAt(offset, camera.now)))
  }

  const { panHandlers } = PanResponder.create({
    onStartShouldSetPanResponder: () => options.scrolls || options.zooms || Boolean(options.onPress),
    // A finger that came down on a marker may still drag the map.
    onMoveShouldSetPanResponder: (_, { dx, dy, numberActiveTouches }) =>
      (options.scrolls && Math.hypot(dx, dy) > tapSlack) || (options.zooms && numberActiveTouches > 1),
    onPanResponderGrant: (event) => {
      measure()
      last = readFingers(event)
      // A finger that catches the map in its glide is no tap: where it stops, the map has come to rest.
      isMoved = camera.isGliding
      if (isMoved) camera.stop()
    },
    onPanResponderMove: (event, { dx, dy }) => {
      const next = readFingers(event)
      const before = last
      if (!isMoved && next.count === 1 && Math.hypot(dx, dy) <= tapSlack) return
      last = next
      isMoved = true
      // A finger has come or gone: the gesture goes on from where the fingers are now.
      if (!before || before.count !== next.count) return
      let view = camera.now
      if (options.scrolls) view = camera.shifted({ x: before.x - next.x, y: before.y - next.y })
      if (options.zooms && before.spread && next.spread) {
        view = camera.zoomed(Math.log2(next.spread / before.spread), fromCentre(next), view)
      }
      camera.stop()
      camera.grab()
      camera.put(view)
    },
    onPanResponderTerminationRequest: () => !options.scrolls,
    onPanResponderRelease: (_, { vx, vy }) => {
      const at = last
      last = undefined
      if (!isMoved) return at && tap(at)
      const isThrown = options.scrolls && at?.count === 1 && Math.hypot(vx, vy) > 0.3
      if (isThrown) camera.glide({ x: vx, y: vy })
      else camera.rest()
    },
    onPanResponderTerminate: () => {
      last = undefined
      if (isMoved) camera.rest()
    },
  })
  return {
    panHandlers,
    follow(latest: Options, view: View | null) {
      options = latest
      frame = view
    },
  }
}

/** Drag, throw, pinch, double tap and tap. */
export function useGestures(camera: MapCamera, options: Options) {
  const frame = useRef<View>(null)
  const [{ panHandlers, follow }] = useState(() => createGestures(camera))
  useLayoutEffect(() => follow(options, frame.current))
  return { frame, panHandlers }
}
