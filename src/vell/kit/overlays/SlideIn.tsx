import { useRef } from 'react'
import type { ReactNode } from 'react'
import { Animated } from 'react-native'
import type { View } from 'react-native'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useMotion } from './useMotion'

type SlideInProps = {
  from?: 'bottom' | 'top'
  style?: StylePart
  /** Where a finger has dragged it to. */
  offset?: Animated.Value
  children: ReactNode
}

/** Brings its children in from below, or from above, and out the same way. */
export function SlideIn({ from = 'bottom', style, offset, children }: SlideInProps) {
  const view = useRef<View>(null)
  const motion = useMotion(view, from, offset)
  return (
    <Animated.View ref={view} style={[css(style), motion]}>
      {children}
    </Animated.View>
  )
}
