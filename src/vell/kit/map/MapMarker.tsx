import { memo } from 'react'
import type { ReactNode, Ref } from 'react'
import { Animated, View as BaseView } from 'react-native'
import { css } from '../css'
import type { StylePart } from '../css'
import { Node } from '../Node'
import { Touchable } from '../Touchable'
import { useMap } from './mapContext'
import { PinPicture } from './PinPicture'
import { offsetOf, project, toPosition } from './projection'
import type { Position, Size, Spot } from './projection'
import { useMarkerDrag } from './useMarkerDrag'

export type MapMarkerProps = {
  ref?: Ref<BaseView>
  /** Without a valid one nothing is drawn. */
  position?: { latitude?: unknown; longitude?: unknown } | null
  /** In place of the pin. */
  children?: ReactNode
  /** For the pin. */
  style?: StylePart
  /** Which part of the drawing stands at the position. */
  anchor?: 'bottom' | 'center'
  zIndex?: number
  onPress?: () => void
  draggable?: boolean
  onDragStart?: () => void
  onDragEnd?: (position: Position) => void
  'aria-label'?: string
  /** Shares no bubble where others do. */
  alone?: boolean
}

/** The drawing's greatest width and height. The room around it takes no touches. */
const room = 360
const rooms = {
  bottom: { left: -room / 2, top: -room, justifyContent: 'flex-end' },
  center: { left: -room / 2, top: -room / 2, justifyContent: 'center' },
} as const

/** Whether a drawing of that size may come into sight before the map is drawn anew. */
export const isNear = ({ x, y }: Spot, { width, height }: Size, drawing = room) =>
  Math.abs(x) < width * 0.85 + drawing / 2 && Math.abs(y) < height * 0.85 + drawing

type PlacedProps = Omit<MapMarkerProps, 'position'> & {
  position?: Position
  /** How far a finger has moved it. */
  drag?: Pick<ReturnType<typeof useMarkerDrag>, 'way' | 'panHandlers'>
}

function PlacedMarker({
  ref,
  position,
  children,
  style,
  anchor = 'bottom',
  zIndex,
  onPress,
  drag,
  'aria-label': label,
}: PlacedProps) {
  const { layer, size } = useMap()
  if (!position) return null

  const spot = offsetOf(project(position), layer.base)
  if (!isNear(spot, size)) return null

  const place = (axis: 'x' | 'y') => {
    const onMap = Animated.multiply(layer.scale, spot[axis])
    return drag ? Animated.add(onMap, drag.way[axis]) : onMap
  }
  const content = children ? (
    <Node>{children}</Node>
  ) : (
    <PinPicture style={css('text-primary width-48 height-48', style)} />
  )
  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        css('absolute items-center', rooms[anchor], { width: room, height: room, zIndex }),
        { transform: [{ translateX: place('x') }, { translateY: place('y') }] },
      ]}
    >
      {onPress ? (
        <Touchable ref={ref} aria-label={label} onPress={onPress}>
          {content}
        </Touchable>
      ) : (
        <BaseView ref={ref} aria-label={label} {...drag?.panHandlers}>
          {content}
        </BaseView>
      )}
    </Animated.View>
  )
}

function DraggedMarker({ position: given, onDragStart, onDragEnd, ...props }: MapMarkerProps) {
  const { position, ...drag } = useMarkerDrag(useMap().camera, toPosition(given), { onDragStart, onDragEnd })
  return <PlacedMarker {...props} position={position} drag={drag} />
}

const Marker = (props: MapMarkerProps) =>
  props.draggable ? (
    <DraggedMarker {...props} />
  ) : (
    <PlacedMarker {...props} position={toPosition(props.position)} />
  )

export const MapMarker = memo(Marker)
