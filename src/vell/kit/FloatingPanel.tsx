import { useState } from 'react'
import type { ReactNode } from 'react'
import { Animated } from 'react-native'
import { css } from './css'
import type { StylePart } from './css'
import { glide } from './motion/glide'
import { dragsUpAndDown, tapSlack } from './touch/touchStyles'
import { useDrag } from './touch/useDrag'
import { ScrollArea } from './ScrollArea'
import { Touchable } from './Touchable'
import { View } from './View'

export type FloatingPanelProps = {
  /** All heights are in points of the screen. */
  defaultHeight: number
  minHeight?: number
  maxHeight: number
  children?: ReactNode
  style?: StylePart
}

/** A panel at the bottom of its page that the user drags higher and lower. */
export function FloatingPanel({
  defaultHeight,
  minHeight = defaultHeight,
  maxHeight,
  children,
  style,
}: FloatingPanelProps) {
  const [rest, setRest] = useState(defaultHeight)
  const [height] = useState(() => new Animated.Value(defaultHeight))
  const within = (value: number) => Math.min(maxHeight, Math.max(minHeight, value))
  const stops = [...new Set([minHeight, defaultHeight, maxHeight])].sort((a, b) => a - b)

  const settle = (target: number) => {
    setRest(target)
    glide(height, target, false).start()
  }
  /** The stop that a let-go panel moves on to: a fast push carries it further. */
  const nearest = (dy: number, vy: number) => {
    const aim = rest - dy - vy * 200
    return stops.reduce((best, stop) => (Math.abs(stop - aim) < Math.abs(best - aim) ? stop : best))
  }
  const panHandlers = useDrag({
    starts: ({ dy }) => Math.abs(dy) > tapSlack,
    onMove: ({ dy }) => height.setValue(within(rest - dy)),
    onEnd: (gesture) => settle(gesture ? nearest(gesture.dy, gesture.vy) : rest),
  })

  const isHighest = rest === maxHeight
  return (
    <Animated.View
      style={[
        css(
          'absolute left-0 right-0 bottom-0 bg-white rounded-top-left-12 rounded-top-right-12 overflow-hidden',
          style,
        ),
        { height },
      ]}
    >
      <View {...panHandlers} style={dragsUpAndDown}>
        <Touchable
          aria-label={isHighest ? '收起面板' : '展开面板'}
          style="height-28 items-center justify-center"
          onPress={() => settle(isHighest ? minHeight : maxHeight)}
        >
          <View style="width-36 height-4 rounded-2 bg-line-2" />
        </Touchable>
      </View>
      <ScrollArea>{children}</ScrollArea>
    </Animated.View>
  )
}
