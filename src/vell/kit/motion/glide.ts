import { Animated } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { wantsLessMotion } from './lessMotion'

/**
 * A spring goes on for long after it seems to stand still. React learns where things are only at its end, and until then
 * looks for presses at their old place: so it may end half a point early.
 */
const rest = { restDisplacementThreshold: 0.5, restSpeedThreshold: 10 }

/** Brings what a finger has let go to its place: softly, or at once for who wants less motion. */
export function glide(value: Animated.Value, toValue: number, useNativeDriver = !isBrowser) {
  return wantsLessMotion()
    ? Animated.timing(value, { toValue, duration: 0, useNativeDriver })
    : Animated.spring(value, { toValue, bounciness: 0, ...rest, useNativeDriver })
}
