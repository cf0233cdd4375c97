import { useState } from 'react'
import { Animated, PanResponder } from 'react-native'
import { isBrowser } from '@/device/platform'

const farEnough = 80
const fastEnough = 0.8

/** Lets a sheet follow the finger that drags its header down; far or fast enough, it calls `onSwipe`. */
export function useSwipeDown(onSwipe?: () => void) {
  const [offset] = useState(() => new Animated.Value(0))
  const settle = () =>
    Animated.spring(offset, { toValue: 0, bounciness: 0, useNativeDriver: !isBrowser }).start()
  const { panHandlers } = PanResponder.create({
    onMoveShouldSetPanResponder: (_, { dx, dy }) => !!onSwipe && dy > 8 && dy > Math.abs(dx),
    onPanResponderMove: (_, { dy }) => offset.setValue(Math.max(0, dy)),
    onPanResponderRelease: (_, { dy, vy }) => (dy > farEnough || vy > fastEnough ? onSwipe?.() : settle()),
    onPanResponderTerminate: settle,
  })
  return { offset, panHandlers }
}
