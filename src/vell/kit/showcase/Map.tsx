/*
 * Shows a map with 60 markers and a line, and below it a small one that gets nothing but a start
 * position. The large map reports its centre and zoom, which are written out beneath it; the
 * buttons switch clustering and move the map through its ref. The map is imported under another
 * name, which leaves JavaScript's own Map usable here.
 */
import { useRef, useState } from 'react'
import { Button } from '../Button'
import { Map as MapView } from '../Map'
import type { MapHandle } from '../Map'
import { Text } from '../Text'
import { View } from '../View'

const centre = { latitude: 30.5057, longitude: 114.3984 }
/**
 * Lays the markers out in a spiral: each step turns by 2.4 radians, about 137.5 degrees, and moves
 * 0.0025 degrees further out. Index 0 sits on the centre, index 59 lies 0.1475 degrees away. Built
 * once outside the component, so each render passes the same array.
 */
const machines = Array.from({ length: 60 }, (_, index) => ({
  position: {
    latitude: centre.latitude + Math.sin(index * 2.4) * 0.0025 * index,
    longitude: centre.longitude + Math.cos(index * 2.4) * 0.0025 * index,
  },
}))
const way = { points: machines.slice(0, 8).map(({ position }) => position) }

export function Maps() {
  const map = useRef<MapHandle>(null)
  // Empty until the map first reports its centre; the hint on how to move it stands there
  // meanwhile.
  const [rest, setRest] = useState('')
  const [isClustered, setIsClustered] = useState(true)
  return (
    <View style="flex-1 gap-8">
      <MapView
        ref={map}
        located={false}
        centerVisible
        clustered={isClustered}
        markers={machines}
        polylines={[way]}
        onCenterChange={({ position, zoom }) =>
          setRest(`${position.latitude.toFixed(5)}, ${position.longitude.toFixed(5)} · ${zoom.toFixed(1)}`)
        }
      />
      <Text style="text-12 text-3 text-center">{rest || '拖动、双指或滚轮缩放'}</Text>
      <View style="row gap-8 ph-12 justify-center">
        <Button size="sm" type="tertiary" onPress={() => setIsClustered(!isClustered)}>
          {isClustered ? '逐个显示' : '聚合显示'}
        </Button>
        <Button size="sm" type="tertiary" onPress={() => map.current?.setFitView()}>
          全部可见
        </Button>
        <Button size="sm" type="tertiary" onPress={() => map.current?.setZoomAndCenter(15, centre)}>
          回到中心
        </Button>
      </View>
      <MapView style="max-height-180" defaultPosition={centre} />
    </View>
  )
}
