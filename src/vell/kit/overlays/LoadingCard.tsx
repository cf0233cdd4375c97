import { use, useRef } from 'react'
import { ActivityIndicator, Animated, StyleSheet, Text } from 'react-native'
import type { View } from 'react-native'
import { css, unit } from '@/kit/css'
import { Away } from './away'
import { useMotion } from './useMotion'

/** Takes every touch: what lies under it cannot be used. */
export function LoadingCard({ text }: { text: string }) {
  const isAway = use(Away)
  const view = useRef<View>(null)
  const motion = useMotion(view, 'here')
  return (
    <Animated.View
      ref={view}
      testID="loading"
      aria-hidden={isAway}
      pointerEvents={isAway ? 'none' : 'auto'}
      style={[StyleSheet.absoluteFill, css('items-center justify-center'), motion]}
    >
      <Animated.View
        role="status"
        aria-live="polite"
        aria-busy
        style={css('min-width-112 items-center pa-16 rounded-8', styles.card)}
      >
        <ActivityIndicator size={unit(48)} color="#fff" />
        {text !== '' && (
          <Text style={css('mt-12 text-white text-center text-16 line-height-24 text-700')}>{text}</Text>
        )}
      </Animated.View>
    </Animated.View>
  )
}

const styles = css.create({ card: { backgroundColor: 'rgba(0,0,0,0.8)' } })
