import { use, useLayoutEffect, useState } from 'react'
import type { RefObject } from 'react'
import { Animated, Dimensions, Easing } from 'react-native'
import type { View } from 'react-native'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { arrival, Away, departure } from './away'
import type { Start } from './away'

/**
 * Brings a view in, by fading or from an edge, and out again when it leaves. The answer is its style; `offset` is
 * where a finger has dragged it to.
 */
export function useMotion(_view: RefObject<View | null>, from: Start, offset?: Animated.Value) {
  const isAway = use(Away)
  const [progress] = useState(() => new Animated.Value(wantsLessMotion() && !isAway ? 1 : 0))

  useLayoutEffect(() => {
    const toValue = isAway ? 0 : 1
    if (wantsLessMotion()) return progress.setValue(toValue)
    const easing = isAway ? Easing.in(Easing.quad) : Easing.out(Easing.cubic)
    const duration = isAway ? departure : arrival
    const run = Animated.timing(progress, { toValue, duration, easing, useNativeDriver: true })
    run.start()
    return () => run.stop()
  }, [progress, isAway])

  if (from === 'here') return { opacity: progress }
  const { height } = Dimensions.get('window')
  const start = from === 'bottom' ? height : -height
  const slide = progress.interpolate({ inputRange: [0, 1], outputRange: [start, 0] })
  return { transform: [{ translateY: offset ? Animated.add(slide, offset) : slide }] }
}
