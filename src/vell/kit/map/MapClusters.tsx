import { css } from '../css'
import type { StylePart } from '../css'
import { Text } from '../Text'
import { View } from '../View'
import { cluster } from './clusters'
import { useMap } from './mapContext'
import { isNear, MapMarker } from './MapMarker'
import type { MapMarkerProps } from './MapMarker'
import { fitCamera, offsetOf, project, toPosition, unproject } from './projection'

/** The greatest width and height of markers that can share a bubble, in points. */
const pin = 64

type Props = { markers: readonly MapMarkerProps[]; style?: StylePart }

/** Markers that would cover each other share a bubble with their number; a tap on it shows them apart. */
export function MapClusters({ markers, style }: Props) {
  const { camera, layer, size } = useMap()
  const placed = markers.flatMap((marker, key) => {
    const position = toPosition(marker.position)
    return position ? { key, marker, spot: project(position) } : []
  })
  const groups = [
    ...cluster(
      placed.filter(({ marker }) => !marker.alone),
      layer.base.zoom,
    ),
    ...placed.filter(({ marker }) => marker.alone).map((one) => [one]),
  ]
  return groups.map((group) => {
    const [first] = group
    if (!first) return null
    if (!first.marker.alone && !isNear(offsetOf(first.spot, layer.base), size, pin)) return null
    if (group.length === 1) return <MapMarker key={first.key} {...first.marker} />
    const spots = group.map(({ spot }) => spot)
    const middle = (axis: 'x' | 'y') => spots.reduce((sum, spot) => sum + spot[axis], 0) / spots.length
    const open = () => {
      const view = fitCamera(spots, size, [60, 60, 60, 60], 18)
      if (view) camera.fly(view, 300)
    }
    return (
      <MapMarker
        key={first.key}
        anchor="center"
        position={unproject({ x: middle('x'), y: middle('y') })}
        aria-label={`${group.length} 个位置`}
        onPress={open}
      >
        <View
          style={css(
            'min-width-36 height-36 ph-8 rounded-18 border-2 border-white items-center justify-center bg-primary',
            style,
          )}
        >
          <Text style="text-white text-14 text-500">{group.length}</Text>
        </View>
      </MapMarker>
    )
  })
}
