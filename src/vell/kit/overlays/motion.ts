import { useEffect, useState } from 'react'
import { AccessibilityInfo, Animated, Easing } from 'react-native'
import { isBrowser } from '@/phone/platform'

let isReduced = false

/** Keeps the system's wish for less movement at hand, since it can only be asked for asynchronously. */
export function followReducedMotion() {
  AccessibilityInfo.isReduceMotionEnabled().then((value) => (isReduced = value))
  const subscription = AccessibilityInfo.addEventListener(
    'reduceMotionChanged',
    (value) => (isReduced = value),
  )
  return () => subscription.remove()
}

/** Runs from 0 to 1 once, when the component appears. */
export function useEntrance(duration = 200) {
  const [progress] = useState(() => new Animated.Value(isReduced ? 1 : 0))
  useEffect(() => {
    const run = Animated.timing(progress, {
      toValue: 1,
      duration,
      easing: Easing.out(Easing.cubic),
      useNativeDriver: !isBrowser,
    })
    run.start()
    return () => run.stop()
  }, [progress, duration])
  return progress
}
