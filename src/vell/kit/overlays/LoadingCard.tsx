import { ActivityIndicator, Animated, StyleSheet, Text } from 'react-native'
import { css, unit } from '@/kit/css'
import { useEntrance } from './motion'

/** Takes every touch: what lies under it cannot be used. */
export function LoadingCard({ text }: { text: string }) {
  const progress = useEntrance(160)
  return (
    <Animated.View
      testID="loading"
      style={[StyleSheet.absoluteFill, css('items-center justify-center'), { opacity: progress }]}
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
