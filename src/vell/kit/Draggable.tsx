import { useEffect, useEffectEvent, useRef, useState, type ReactNode } from 'react'
import { Animated, useWindowDimensions } from 'react-native'
import { columnWidth, css } from './css'
import { Image } from './Image'
import type { PictureSource } from './shared/picture'
import { dragsUpAndDown, tapSlack } from './touch/touchStyles'
import { useDrag } from './touch/useDrag'
import { Touchable, type TouchableProps } from './Touchable'

type Props = {
  imageSource?: PictureSource
  /** In place of the picture. */
  children?: ReactNode
  'aria-label'?: string
  /** The picture's side length and where it lies at first, in points. */
  renderSize?: number
  x?: number
  y?: number
  /** The height at the screen's bottom that the picture keeps free, in points. */
  bottom?: number
  /** It stays at the right edge and moves up and down only. */
  atEdge?: boolean
  touchableOpacityProp?: TouchableProps
  onShortPressRelease?: () => void
  /** Where a drag has left it. */
  onRest?: (place: { x: number; y: number }) => void
}

/** A floating picture that the user may push about; it never leaves the screen. */
export function Draggable({
  imageSource,
  children,
  renderSize = 44,
  x = 0,
  y = 0,
  bottom = 0,
  atEdge = false,
  touchableOpacityProp,
  onShortPressRelease,
  onRest,
  ...props
}: Props) {
  const { width, height } = useWindowDimensions()
  const rest = useRef({ x, y })
  const [place] = useState(() => new Animated.ValueXY({ x, y }))

  const within = (left: number, top: number) => ({
    x: Math.max(0, Math.min(left, Math.min(width, columnWidth()) - renderSize)),
    y: Math.max(0, Math.min(top, height - bottom - renderSize)),
  })
  const move = (dx: number, dy: number) => {
    const next = within(rest.current.x + dx, rest.current.y + dy)
    place.setValue(next)
    return next
  }
  const panHandlers = useDrag({
    starts: ({ dx, dy }) => Math.hypot(dx, dy) > tapSlack,
    onStart() {
      rest.current = move(0, 0)
    },
    onMove: ({ dx, dy }) => void move(dx, dy),
    onEnd(gesture) {
      rest.current = move(gesture?.dx ?? 0, gesture?.dy ?? 0)
      onRest?.(rest.current)
    },
  })
  // In a window that becomes high again it goes back to its place.
  const stayInside = useEffectEvent(() => void move(0, 0))
  useEffect(() => stayInside(), [width, height, bottom])

  return (
    <Animated.View
      {...panHandlers}
      style={[
        css('absolute top-0', atEdge ? 'right-0' : 'left-0'),
        dragsUpAndDown,
        { transform: atEdge ? [{ translateY: place.y }] : place.getTranslateTransform() },
      ]}
    >
      <Touchable {...props} {...touchableOpacityProp} onPress={onShortPressRelease}>
        {children ?? <Image source={imageSource} style={{ width: renderSize, height: renderSize }} />}
      </Touchable>
    </Animated.View>
  )
}
