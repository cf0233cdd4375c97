import { Animated } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { wantsLessMotion } from './lessMotion'

/** Brings what a finger has let go to its place: softly, or at once for who wants less motion. */
export function glide(value: Animated.Value, toValue: number, useNativeDriver = !isBrowser) {
  return wantsLessMotion()
    ? Animated.timing(value, { toValue, duration: 0, useNativeDriver })
    : Animated.spring(value, { toValue, bounciness: 0, useNativeDriver })
}
