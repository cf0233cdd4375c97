import { useLayoutEffect, useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import type { MapCamera } from './MapCamera'
import { offsetOf, project, unproject } from './projection'
import type { Position } from './projection'

const isSame = (one?: Position, other?: Position) =>
  one?.latitude === other?.latitude && one?.longitude === other?.longitude

type Drag = { from?: Position; onStart?: () => void; onEnd?: (position: Position) => void }

/** Outlives redraws, which would otherwise end the drag. */
function createDragger(camera: MapCamera) {
  let drag: Drag = {}
  const way = new Animated.ValueXY({ x: 0, y: 0 })
  const { panHandlers } = PanResponder.create({
    // From the first touch on, else the map below takes the finger.
    onStartShouldSetPanResponder: () => true,
    onPanResponderGrant: () => drag.onStart?.(),
    onPanResponderMove: (_, { dx, dy }) => way.setValue({ x: dx, y: dy }),
    onPanResponderTerminationRequest: () => false,
    onPanResponderRelease: (_, { dx, dy }) => {
      if (!drag.from) return
      const from = offsetOf(project(drag.from), camera.now)
      drag.onEnd?.(unproject(camera.shifted({ x: from.x + dx, y: from.y + dy })))
    },
    onPanResponderTerminate: () => way.setValue({ x: 0, y: 0 }),
  })
  return { way, panHandlers, follow: (latest: Drag) => void (drag = latest) }
}

type Options = { onDragStart?: () => void; onDragEnd?: (position: Position) => void }

/** A dropped marker stays where it was dropped until its owner gives it another position. */
export function useMarkerDrag(camera: MapCamera, given: Position | undefined, options: Options) {
  const [dropped, setDropped] = useState<{ from?: Position; to: Position }>()
  const [{ way, panHandlers, follow }] = useState(() => createDragger(camera))
  const position = dropped && isSame(dropped.from, given) ? dropped.to : given

  useLayoutEffect(() =>
    follow({
      from: position,
      onStart: options.onDragStart,
      onEnd: (to) => {
        setDropped({ from: given, to })
        options.onDragEnd?.(to)
      },
    }),
  )
  // The drag's way counts only until the marker is drawn at its new place.
  useLayoutEffect(() => way.setValue({ x: 0, y: 0 }), [way, position?.latitude, position?.longitude])

  return { position, way, panHandlers }
}
