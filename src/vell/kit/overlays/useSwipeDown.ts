import { useState } from 'react'
import { Animated } from 'react-native'
import { glide } from '@/kit/motion/glide'
import { tapSlack } from '@/kit/touch/touchStyles'
import { useDrag } from '@/kit/touch/useDrag'

const farEnough = 80
const fastEnough = 0.8

/** Lets a sheet follow the finger that drags its header down; far or fast enough, it calls `onSwipe`. */
export function useSwipeDown(onSwipe?: () => void) {
  const [offset] = useState(() => new Animated.Value(0))
  const panHandlers = useDrag({
    starts: ({ dx, dy }) => onSwipe !== undefined && dy > tapSlack && dy > Math.abs(dx),
    onMove: ({ dy }) => offset.setValue(Math.max(0, dy)),
    onEnd(gesture) {
      if (gesture && (gesture.dy > farEnough || gesture.vy > fastEnough)) onSwipe?.()
      else glide(offset, 0).start()
    },
  })
  return { offset, panHandlers }
}
