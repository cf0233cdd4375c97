import { useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { css } from '@/kit/css'
import type { MapMarkerProps } from '@/kit/map/MapMarker'
import { MapSurface } from '@/kit/map/MapSurface'
import type { MapSurfaceHandle, MapSurfaceProps } from '@/kit/map/MapSurface'
import type { Position } from '@/kit/map/projection'
import { geolocation } from '@/services/geolocation'
import {
  renderCarMarker,
  renderMountMarker,
  renderMyLocationMarker,
  renderPinMarker,
  renderProjectCircle,
  renderProjectLocationMarker,
  renderUnmountMarker,
} from './markers'
import { closeUp, isFarFrom, placeOf, scenes, viewOf } from './scenes'
import type { Place, Scene, SceneData } from './scenes'
import { useOwnPlace } from './useOwnPlace'

type MapViewHandle = {
  /** Back to a place, close up. */
  resetCamera(position?: Place | null): void
}

type Props = Omit<MapSurfaceProps, 'ref' | 'children' | 'shapes' | 'onLoad' | 'onCameraIdle'> &
  Pick<MapMarkerProps, 'onDragStart' | 'onDragEnd'> & {
    ref?: Ref<MapViewHandle>
    scene?: Scene
    data?: SceneData | null
    /** The phone has moved. */
    onLocation?: (position: Position) => void
  }

const margins = [32, 32, 72, 16] as const
const settlingTime = 1000

/** The map of one business scene: a delivery, a machine's place, a place to pick, a check-in area. */
export function MapView({
  ref,
  scene = 'normal',
  data: given,
  onDragStart,
  onDragEnd,
  onLocation,
  style,
  ...props
}: Props) {
  const surface = useRef<MapSurfaceHandle>(null)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  const [isLoaded, setIsLoaded] = useState(false)
  const { moves, showsUser } = scenes[scene]
  const data = given ?? {}
  const { from, to, car, target, region } = data
  const own = useOwnPlace(showsUser, onLocation)

  const fit = useEffectEvent(() => {
    timer.current = undefined
    const view = viewOf(scene, data)
    if (view && 'all' in view) surface.current?.fit(view.all, margins, 100)
    else if (view) surface.current?.moveTo(view, 100)
  })
  /** Throttled: places often change several times in a row, and the camera follows once. */
  const fitSoon = useEffectEvent(() => {
    if (timer.current === undefined) timer.current = setTimeout(() => fit(), settlingTime)
  })
  const places = moves ? '' : JSON.stringify([from, to, car, target, region].map(placeOf))
  useEffect(() => {
    if (isLoaded) fitSoon()
  }, [isLoaded, places])
  useEffect(() => () => clearTimeout(timer.current), [])

  useImperativeHandle(ref, () => ({
    resetCamera(place) {
      const position = placeOf(place)
      if (position) surface.current?.moveTo({ position, zoom: closeUp }, 100)
    },
  }))

  const isDelivery = scene === 'normal' || scene === 'delivery'
  const isRegion = scene === 'view_region'
  const isFar = isFarFrom(placeOf(target), placeOf(region))
  const start = [target, from, car, to, geolocation.getLastestLocation()].map(placeOf).find(Boolean)
  return (
    <MapSurface
      minZoom={8}
      scrollEnabled={moves}
      zoomEnabled={moves}
      initialPosition={start}
      initialZoom={closeUp}
      {...props}
      ref={surface}
      style={css('flex-1', style)}
      onLoad={() => setIsLoaded(true)}
      shapes={isRegion && !isFar ? renderProjectCircle(region) : null}
    >
      {isRegion && isFar ? renderProjectLocationMarker(region) : null}
      {renderMyLocationMarker(own)}
      {isDelivery ? renderMountMarker(from) : null}
      {isDelivery ? renderUnmountMarker(to) : null}
      {scene === 'delivery' ? renderCarMarker(car) : null}
      {moves ? renderPinMarker(target, scene === 'pick_address', onDragStart, onDragEnd) : null}
    </MapSurface>
  )
}
