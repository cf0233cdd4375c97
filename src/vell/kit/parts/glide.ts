import { Animated } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { wantsLessMotion } from './lessMotion'

/**
 * A spring creeps on long after it seems to stand, and React, which looks for presses where things were before, hears of it
 * at its end only: it ends half a point from its place.
 */
const rest = { restDisplacementThreshold: 0.5, restSpeedThreshold: 10 }

/** Brings what a finger has let go to its place: softly, or at once for who wants less motion. */
export function glide(value: Animated.Value, toValue: number, useNativeDriver = !isBrowser) {
  return wantsLessMotion()
    ? Animated.timing(value, { toValue, duration: 0, useNativeDriver })
    : Animated.spring(value, { toValue, bounciness: 0, ...rest, useNativeDriver })
}
