import { useEffect, useEffectEvent, useImperativeHandle, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Animated, Easing } from 'react-native'
import type { ViewProps } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { css } from './css'
import type { StylePart } from './css'
import { wantsLessMotion } from './motion/lessMotion'

type AnimatedStyle = Animated.WithAnimatedObject<ReturnType<typeof css>>

export type AnimatorHandle = {
  /** Runs to 0 or 1; the end callback may put the value back to where the run began. */
  startAnimation(toValue: number, onEnd?: (result: { timing: { reset(): void } }) => void): void
}

export type AnimatorProps = Omit<ViewProps, 'style' | 'children'> & {
  ref?: Ref<AnimatorHandle>
  children?: ReactNode
  style?: StylePart
  /** Style for a progress from 0 to 1: opacities, shifts, turns and scales, which phones move natively. */
  animationStyle?: (progress: Animated.Value) => AnimatedStyle
  /** Runs from 0 to 1 when it first shows. */
  autoStart?: boolean
  /** Milliseconds. */
  duration?: number
  loop?: boolean
}

const useNativeDriver = !isBrowser

export function Animator({
  ref,
  children,
  style,
  animationStyle,
  autoStart,
  duration = 300,
  loop,
  ...props
}: AnimatorProps) {
  const [progress] = useState(() => new Animated.Value(0))

  const run = (toValue: number, onEnd?: () => void) => {
    const moves = Object.keys(animationStyle?.(progress) ?? {}).some((property) => property !== 'opacity')
    if (moves && wantsLessMotion()) {
      progress.setValue(loop ? 0.5 : toValue)
      return onEnd?.()
    }
    const timing = Animated.timing(progress, {
      toValue,
      duration,
      easing: loop ? Easing.linear : Easing.out(Easing.cubic),
      useNativeDriver,
    })
    const animation = loop ? Animated.loop(timing) : timing
    animation.start(({ finished }) => finished && onEnd?.())
  }

  useImperativeHandle(ref, () => ({
    startAnimation: (toValue, onEnd) =>
      progress.stopAnimation((from) =>
        run(toValue, () => onEnd?.({ timing: { reset: () => progress.setValue(from) } })),
      ),
  }))

  const enter = useEffectEvent(() => {
    if (autoStart) run(1)
  })
  useEffect(() => {
    enter()
    return () => progress.stopAnimation()
  }, [progress])

  return (
    <Animated.View {...props} style={[css(style), animationStyle?.(progress)]}>
      {children}
    </Animated.View>
  )
}
