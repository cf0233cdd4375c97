// The signs of the business maps. Without coordinates nothing is drawn.
import type { ReactElement } from 'react'
import { Badge } from '@/kit/Badge'
import { css } from '@/kit/css'
import { IconCarColorful } from '@/kit/icons/IconCarColorful'
import { IconElementMarker } from '@/kit/icons/IconElementMarker'
import { IconMountColorful } from '@/kit/icons/IconMountColorful'
import { IconMyLocation } from '@/kit/icons/IconMyLocation'
import { IconUnmountColorful } from '@/kit/icons/IconUnmountColorful'
import { MapMarker } from '@/kit/map/MapMarker'
import type { MapMarkerProps } from '@/kit/map/MapMarker'
import { MapCircle } from '@/kit/map/shapes'
import { View } from '@/kit/View'
import { MachinePin } from './MachineBubble'
import { placeOf } from './scenes'
import type { Place, SceneData } from './scenes'

type Drawing = Omit<MapMarkerProps, 'position' | 'ref'> & { children: ReactElement }

function sign(kind: string, place: Place | null | undefined, drawing: Drawing) {
  const position = placeOf(place)
  if (!position) return null
  const key = `${kind}:${position.latitude},${position.longitude}`
  return <MapMarker key={key} position={position} {...drawing} />
}

export const renderMountMarker = (place?: Place | null) =>
  sign('mount', place, { 'aria-label': '起点', children: <IconMountColorful width={42} height={50} /> })

export const renderUnmountMarker = (place?: Place | null) =>
  sign('unmount', place, { 'aria-label': '终点', children: <IconUnmountColorful width={42} height={50} /> })

export const renderCarMarker = (car: SceneData['car']) =>
  sign('car', car, {
    anchor: 'center',
    'aria-label': '运输车辆',
    children: (
      <View style="items-center">
        <IconCarColorful width={60} height={32} />
        {car?.extra?.eta ? (
          // Absolute, so that the car itself stays at its place.
          <View style="absolute top-34 left--60 right--60 items-center">
            <Badge type="reverse" color="black">
              {car.extra.eta}
            </Badge>
          </View>
        ) : null}
      </View>
    ),
  })

type DragProps = Pick<MapMarkerProps, 'onDragStart' | 'onDragEnd'>

export const renderPinMarker = (
  target: SceneData['target'],
  draggable = false,
  onDragStart?: DragProps['onDragStart'],
  onDragEnd?: DragProps['onDragEnd'],
) =>
  sign('pin', target, { draggable, onDragStart, onDragEnd, children: <MachinePin state={target?.extra} /> })

export const renderMyLocationMarker = (place?: Place | null) =>
  sign('me', place, {
    anchor: 'center',
    'aria-label': '我的位置',
    children: <IconMyLocation width={16} height={16} style={css('text-purple')} />,
  })

export const renderProjectLocationMarker = (place?: Place | null) =>
  sign('project', place, {
    'aria-label': '工程位置',
    children: <IconElementMarker width={24} height={24} style={css('text-brand-1')} />,
  })

/** Stands in a map's `shapes`. */
export const renderProjectCircle = (place?: Place | null) => {
  const position = placeOf(place)
  return position ? (
    <MapCircle
      key={`circle:${position.latitude},${position.longitude}`}
      center={position}
      radius={2000}
      fillColor="#8176FF66"
      strokeColor="#8176FF66"
      opacity={0.3}
    />
  ) : null
}
