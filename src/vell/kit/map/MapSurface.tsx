import { useDeferredValue, useImperativeHandle, useLayoutEffect, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Animated, View as BaseView } from 'react-native'
import type { LayoutChangeEvent } from 'react-native'
import { deployment } from '@/services/deployment'
import { css } from '../css'
import type { StylePart } from '../css'
import { dragsUpAndDown } from '../touch/touchStyles'
import { Grid, Tiles } from './Ground'
import { cameraAt, MapCamera } from './MapCamera'
import type { CameraReport } from './MapCamera'
import { MapContext, useMap } from './mapContext'
import { fitCamera, project } from './projection'
import type { Margins, Position } from './projection'
import { ScaleBar } from './ScaleBar'
import { useGestures } from './useGestures'
import { useMouseKeys } from './useMouseKeys'

export type MapSurfaceHandle = {
  /** What is left out stays as it is. */
  moveTo(target: { position?: Position; zoom?: number }, duration?: number): void
  fit(positions: Position[], margins: Margins, duration?: number): void
  /** Grows with every move of the camera. */
  moves(): number
}

export type MapSurfaceProps = {
  ref?: Ref<MapSurfaceHandle>
  style?: StylePart
  /** Markers. */
  children?: ReactNode
  /** Lines and circles, which lie on the ground. */
  shapes?: ReactNode
  initialPosition?: Position
  initialZoom?: number
  minZoom?: number
  maxZoom?: number
  scrollEnabled?: boolean
  zoomEnabled?: boolean
  scaleVisible?: boolean
  /** Lays the pictures of MAP_TRAFFIC_TILES over the map. */
  trafficEnabled?: boolean
  /** Once, when the map knows its size and can be moved. */
  onLoad?: () => void
  /** Each time the camera has come to rest. */
  onCameraIdle?: (report: CameraReport) => void
  /** While the user moves the map. */
  onCameraGrab?: () => void
  onPress?: (position: Position) => void
}

/**
 * Many markers take a while to draw: until they are there, the older drawing goes on moving with the map, and the
 * finger never waits.
 */
function Markers({ children }: { children: ReactNode }) {
  const map = useMap()
  const { camera, size } = map
  const layer = useDeferredValue(map.layer)
  useLayoutEffect(() => camera.settle(layer), [camera, layer])
  return (
    <MapContext value={{ camera, layer, size }}>
      <Animated.View
        pointerEvents="box-none"
        // A phone looks for the touched marker only inside this box and its slop, not where the markers have moved.
        hitSlop={{ left: size.width, right: size.width, top: size.height, bottom: size.height }}
        style={{
          position: 'absolute',
          left: size.width / 2,
          top: size.height / 2,
          transform: layer.shift.getTranslateTransform(),
        }}
      >
        {children}
      </Animated.View>
    </MapContext>
  )
}

/** The bare map: ground, gestures and camera. */
export function MapSurface({
  ref,
  style,
  children,
  shapes,
  initialPosition,
  initialZoom = 16,
  minZoom = 3,
  maxZoom = 20,
  scrollEnabled = true,
  zoomEnabled = true,
  scaleVisible,
  trafficEnabled,
  onLoad,
  onCameraIdle,
  onCameraGrab,
  onPress,
}: MapSurfaceProps) {
  const [camera] = useState(() => new MapCamera(cameraAt(initialPosition, initialZoom)))
  const [layer, setLayer] = useState(camera.layer)
  const [size, setSize] = useState(camera.size)
  const isReady = size.width > 0 && size.height > 0

  useLayoutEffect(() => {
    camera.follow({
      zooms: [minZoom, maxZoom],
      onDraw: setLayer,
      onRest: (report) => onCameraIdle?.(report),
      onGrab: onCameraGrab,
    })
  }, [camera, minZoom, maxZoom, onCameraIdle, onCameraGrab])
  useLayoutEffect(() => () => camera.stop(), [camera])
  useLayoutEffect(() => camera.settle(), [camera, layer])

  const { frame, panHandlers } = useGestures(camera, { scrolls: scrollEnabled, zooms: zoomEnabled, onPress })
  useMouseKeys(frame, camera, scrollEnabled && zoomEnabled)

  useImperativeHandle(ref, () => ({
    moveTo({ position, zoom }, duration = 200) {
      camera.fly(
        { ...camera.now, ...(position && project(position)), ...(zoom !== undefined && { zoom }) },
        duration,
      )
    },
    fit(positions, margins, duration = 200) {
      const view = fitCamera(positions.map(project), camera.size, margins, 16)
      if (view) camera.fly(view, duration)
    },
    moves: () => camera.moves,
  }))

  const measure = ({ nativeEvent: { layout } }: LayoutChangeEvent) => {
    const { width, height } = layout
    // Under another screen a browser's box has no size: it is the same map when it comes back.
    if (!width || !height) return
    camera.resize({ width, height })
    setSize({ width, height })
    if (!isReady) onLoad?.()
  }

  const { MAP_TILES: tiles, MAP_TRAFFIC_TILES: traffic } = deployment
  const canMove = scrollEnabled || zoomEnabled
  return (
    <BaseView
      ref={frame}
      role="application"
      aria-label="地图"
      tabIndex={canMove ? 0 : undefined}
      onLayout={measure}
      {...panHandlers}
      style={[css('overflow-hidden bg-fill-1', style), canMove && dragsUpAndDown]}
    >
      {isReady ? (
        <MapContext value={{ camera, layer, size }}>
          <Animated.View
            style={[
              css('absolute top-0 bottom-0 left-0 right-0'),
              {
                pointerEvents: 'none',
                transform: [...layer.shift.getTranslateTransform(), { scale: layer.scale }],
              },
            ]}
          >
            <Grid base={layer.base} size={size} />
            {tiles ? <Tiles base={layer.base} size={size} template={tiles} /> : null}
            {trafficEnabled && traffic ? (
              <Tiles base={layer.base} size={size} template={traffic} areClear />
            ) : null}
            {shapes}
          </Animated.View>
          <Markers>{children}</Markers>
          {scaleVisible ? <ScaleBar base={layer.base} /> : null}
        </MapContext>
      ) : null}
    </BaseView>
  )
}
