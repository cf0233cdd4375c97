import { use, useEffectEvent, useLayoutEffect, useRef } from 'react'
import type { RefObject } from 'react'
import type { Animated, View } from 'react-native'
import { move } from '../motion/move.web'
import { arrival, Away, departure } from './away'
import type { Start } from './away'

const starts = {
  here: { opacity: 0 },
  bottom: { translate: '0 100%' },
  top: { translate: '0 -100%' },
}

/** The browser moves the view itself; a finger's `offset` comes on top. */
export function useMotion(view: RefObject<View | null>, from: Start, offset?: Animated.Value) {
  const isAway = use(Away)
  const isNew = useRef(true)

  const play = useEffectEvent(() => {
    const node = view.current as unknown as Element | null
    if (!node) return
    const outside = starts[from]
    if (isAway) {
      const to = { ...outside, visibility: 'hidden' }
      const duration = isNew.current ? 0 : departure
      move(node, { from: {}, to, duration, easing: 'ease-in', stays: true })
    } else move(node, { from: outside, to: {}, duration: arrival })
    isNew.current = false
  })
  useLayoutEffect(() => play(), [isAway])

  return offset && { transform: [{ translateY: offset }] }
}
