import { memo, useEffect, useEffectEvent, useImperativeHandle, useRef, useState } from 'react'
import type { Ref } from 'react'
import { geolocation } from '@/services/geolocation'
import { listOf } from '@/services/listOf'
import { Button } from './Button'
import { css } from './css'
import type { StylePart } from './css'
import { LocatorPicture } from './map/LocatorPicture'
import type { CameraReport } from './map/MapCamera'
import { MapClusters } from './map/MapClusters'
import { MapMarker } from './map/MapMarker'
import type { MapMarkerProps } from './map/MapMarker'
import { MapSurface } from './map/MapSurface'
import type { MapSurfaceHandle, MapSurfaceProps } from './map/MapSurface'
import { PinPicture } from './map/PinPicture'
import { toPosition } from './map/projection'
import type { Margins, Position } from './map/projection'
import { MapPolyline } from './map/shapes'
import type { MapPolylineProps } from './map/shapes'
import { View } from './View'

/** Coordinates as records carry them: numbers or texts, in GCJ-02. */
type Place = { latitude?: unknown; longitude?: unknown } | null

export type MapHandle = {
  /** Moves to the phone's position; never fails. */
  locate(): Promise<Position | undefined>
  setCenter(position?: Place): void
  setZoom(zoom?: number, position?: Place): void
  setZoomAndCenter(zoom?: number, position?: Place): void
  /** Shows every marker. */
  setFitView(): void
  /** Whether anybody has moved the map since it opened. */
  isMoved(): boolean
}

export type MapProps = Omit<
  MapSurfaceProps,
  'ref' | 'children' | 'shapes' | 'onCameraIdle' | 'initialPosition'
> & {
  ref?: Ref<MapHandle>
  /** Points kept free around fitted markers: left, right, top, bottom. */
  avoid?: Margins
  /** A pin over the map's centre. */
  centerVisible?: boolean
  /** Markers that would cover each other share a bubble. */
  clustered?: boolean
  clusterStyle?: StylePart
  defaultPosition?: Place
  defaultZoom?: number
  /** Of each move of the camera, in milliseconds. */
  duration?: number
  /** Starts at the phone's position, and shows it and the locate button. */
  located?: boolean
  markers?: readonly MapMarkerProps[] | null
  polylines?: readonly MapPolylineProps[] | null
  onCenterChange?: (report: CameraReport) => void
  /** When the map has loaded and stands at its first position. */
  onLoad?: () => void
}

function MapView({
  ref,
  avoid = [60, 60, 60, 60],
  centerVisible,
  clustered,
  clusterStyle,
  defaultPosition,
  defaultZoom = 16,
  duration = 200,
  located = true,
  markers: givenMarkers,
  polylines,
  scaleVisible = true,
  style,
  onCenterChange,
  onLoad,
  ...props
}: MapProps) {
  const surface = useRef<MapSurfaceHandle>(null)
  const markers = listOf(givenMarkers)
  const [own, setOwn] = useState(() => toPosition(defaultPosition))
  const [isLoaded, setIsLoaded] = useState(false)

  const move = (position?: Place, zoom?: number) =>
    surface.current?.moveTo({ position: toPosition(position), zoom }, duration)

  const locate = async () => {
    const moves = surface.current?.moves()
    // If the user has moved the map while the phone was looking for its position, the map stays where he is looking.
    const isUntouched = () => moves === surface.current?.moves()
    try {
      const position = toPosition(await geolocation.current())
      if (!position) return undefined
      setOwn(position)
      if (isUntouched()) move(position, defaultZoom)
      return position
    } catch {
      if (own && isUntouched()) move(own, defaultZoom)
      return undefined
    }
  }

  const setFitView = () =>
    surface.current?.fit(
      markers.flatMap(({ position }) => toPosition(position) ?? []),
      avoid,
      duration,
    )
  const setZoom = (zoom = defaultZoom, position: Place = own ?? null) => move(position, zoom)

  useImperativeHandle(ref, () => ({
    locate,
    setCenter: (position: Place = own ?? null) => move(position),
    setZoom,
    setZoomAndCenter: setZoom,
    setFitView,
    isMoved: () => surface.current?.moves() !== 0,
  }))

  const start = async () => {
    if (located) await locate()
    else setFitView()
    setIsLoaded(true)
  }
  // The phone may take seconds to find its position: by then the screen may have passed another `onLoad`.
  const tellLoaded = useEffectEvent(() => onLoad?.())
  useEffect(() => {
    if (isLoaded) tellLoaded()
  }, [isLoaded])

  return (
    <View style={css('flex-1 items-center justify-center overflow-hidden', style)}>
      <MapSurface
        ref={surface}
        style="absolute top-0 bottom-0 left-0 right-0"
        initialPosition={own}
        initialZoom={defaultZoom}
        scaleVisible={scaleVisible}
        {...props}
        onLoad={start}
        onCameraIdle={onCenterChange}
        shapes={listOf(polylines).map((line, index) => (
          <MapPolyline key={index} {...line} />
        ))}
      >
        {located && own ? (
          <MapMarker anchor="center" position={own} aria-label="我的位置">
            <View style="width-24 height-24 rounded-12 bg-primary border-3 border-white border-solid" />
          </MapMarker>
        ) : null}
        {clustered ? (
          <MapClusters markers={markers} style={clusterStyle} />
        ) : (
          markers.map((marker, index) => <MapMarker key={index} {...marker} />)
        )}
      </MapSurface>
      {centerVisible ? (
        <View pointerEvents="none" style={{ transform: [{ translateY: -24 }] }}>
          <PinPicture width={48} height={48} />
        </View>
      ) : null}
      {located ? (
        <Button
          type="flat"
          aria-label="回到我的位置"
          style="absolute right-16 bottom-16 pa-0"
          onPress={locate}
        >
          <LocatorPicture width={48} height={48} />
        </Button>
      ) : null}
    </View>
  )
}

/** React never renews the `useEffectEvent` of a component that is itself a memo, so the memo stands around it. */
export const Map = memo(function Map(props: MapProps) {
  return <MapView {...props} />
})
