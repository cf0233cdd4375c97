/*
 * Draws a line and a circle over a map from places given in latitude and longitude. Both check
 * places with `toPosition`, project them and measure their offset from `layer.base`, the view the
 * layer was laid out for, so the offsets count from the map's middle. The line turns them into one
 * SVG path, the circle into a round box.
 */
import { View as BaseView } from 'react-native'
import { Path, Svg } from '@/kit/svg'
import { styleVariables } from '../css'
import { useMap } from './mapContext'
import { metresPerPoint, offsetOf, project, toPosition } from './projection'

type Place = { latitude?: unknown; longitude?: unknown }

export type MapPolylineProps = {
  points: readonly Place[]
  color?: string
  /** Points of the screen. */
  width?: number
  dotted?: boolean
}

/** Stands in a map's `shapes`. Points without a valid position are passed over. */
export function MapPolyline({
  points,
  color = styleVariables.colorPrimary,
  width = 4,
  dotted,
}: MapPolylineProps) {
  const { layer, size } = useMap()
  const corners = points
    .flatMap((point) => toPosition(point) ?? [])
    .map((position) => offsetOf(project(position), layer.base))
  // The SVG is twice the map's size and starts half a map up and left, so adding the full size
  // puts offset 0 in the middle: on a map 300 wide, x is 300 in the SVG and 300 - 150 = 150 on the
  // map.
  const path = corners.map(({ x, y }) => `${x + size.width},${y + size.height}`).join('L')
  if (corners.length < 2) return null
  return (
    <Svg
      width={2 * size.width}
      height={2 * size.height}
      style={{ position: 'absolute', left: -size.width / 2, top: -size.height / 2 }}
    >
      <Path
        d={`M${path}`}
        fill="none"
        stroke={color}
        strokeWidth={width}
        strokeLinecap="round"
        strokeLinejoin="round"
        strokeDasharray={dotted ? [width, width * 2] : undefined}
      />
    </Svg>
  )
}

export type MapCircleProps = {
  center?: Place | null
  /** Metres. */
  radius: number
  fillColor?: string
  strokeColor?: string
  strokeWidth?: number
  opacity?: number
}

/** Stands in a map's `shapes`. */
export function MapCircle({
  center,
  radius,
  fillColor,
  strokeColor,
  strokeWidth = 0,
  opacity,
}: MapCircleProps) {
  const { layer, size } = useMap()
  const position = toPosition(center)
  if (!position) return null
  const { x, y } = offsetOf(project(position), layer.base)
  // Metres become points at the centre's own latitude: a radius of 500 at 2.5 metres per point
  // reaches 200, a box 400 wide.
  const reach = radius / metresPerPoint(position.latitude, layer.base.zoom)
  return (
    <BaseView
      style={{
        position: 'absolute',
        left: size.width / 2 + x - reach,
        top: size.height / 2 + y - reach,
        width: 2 * reach,
        height: 2 * reach,
        borderRadius: reach,
        backgroundColor: fillColor,
        borderColor: strokeColor,
        borderWidth: strokeWidth,
        opacity,
      }}
    />
  )
}
