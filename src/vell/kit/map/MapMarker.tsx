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

/** Whether any of a drawing may come into sight before the map is drawn anew. */
export const isNear = ({ x, y }: Spot, { width, height }: Size) =>
  Math.abs(x) < width * 0.85 + room / 2 && Math.abs(y) < height * 0.85 + room

function Marker({
  ref,
  position: given,
  children,
  style,
  anchor = 'bottom',
  zIndex,
  onPress,
  draggable,
  onDragStart,
  onDragEnd,
  'aria-label': label,
}: MapMarkerProps) {
  const { camera, layer, size } = useMap()
  const drag = useMarkerDrag(camera, toPosition(given), { onDragStart, onDragEnd })
  if (!drag.position) return null

  const { x, y } = offsetOf(project(drag.position), layer.base)
  if (!isNear({ x, y }, size)) return null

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
        {
          transform: [
            { translateX: Animated.add(Animated.multiply(layer.scale, x), drag.way.x) },
            { translateY: Animated.add(Animated.multiply(layer.scale, y), drag.way.y) },
          ],
        },
      ]}
    >
      {onPress ? (
        <Touchable ref={ref} aria-label={label} onPress={onPress}>
          {content}
        </Touchable>
      ) : (
        <BaseView ref={ref} aria-label={label} {...(draggable && drag.panHandlers)}>
          {content}
        </BaseView>
      )}
    </Animated.View>
  )
}

export const MapMarker = memo(Marker)
