import type { ReactNode } from 'react'
import { Animated } from 'react-native'
import { css, unit } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useEntrance } from './motion'

type SlideInProps = {
  from?: 'bottom' | 'top'
  style?: StylePart
  /** Where a finger has dragged it to. */
  offset?: Animated.Value
  children: ReactNode
}

/** Brings its children in from below, or from above. */
export function SlideIn({ from = 'bottom', style, offset, children }: SlideInProps) {
  const start = unit(from === 'bottom' ? 400 : -400)
  const slide = useEntrance(220).interpolate({ inputRange: [0, 1], outputRange: [start, 0] })
  const translateY = offset ? Animated.add(slide, offset) : slide
  return <Animated.View style={[css(style), { transform: [{ translateY }] }]}>{children}</Animated.View>
}
