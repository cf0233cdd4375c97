import { use, useRef } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { css } from '@/kit/css'
import { Text } from '@/kit/Text'
import type { ToastEvent } from '@/services/overlays'
import { Away } from './away'
import { useMotion } from './useMotion'

type Props = {
  toast: ToastEvent
  /** The middle is taken: by the loading overlay, or by the button that tries again. */
  isBelow: boolean
}

/** Lets every touch through to the screen. */
export function ToastCard({ toast: { text, icon: Icon, iconStyle }, isBelow }: Props) {
  const view = useRef<View>(null)
  const motion = useMotion(view, 'here')
  return (
    <View
      aria-hidden={use(Away)}
      pointerEvents="none"
      style={[StyleSheet.absoluteFill, css('items-center justify-center pa-16', isBelow && 'pt-200')]}
    >
      <Animated.View
        ref={view}
        role="alert"
        aria-live={isBrowser ? 'polite' : undefined} // phones are told by `useToast`
        style={[
          css('max-width-300 items-center rounded-8 ph-16', Icon ? 'pv-28' : 'pv-12', styles.card),
          motion,
        ]}
      >
        {Icon && (
          <View style={css('mb-16')}>
            <Icon width={40} height={40} style={css('text-4', iconStyle)} />
          </View>
        )}
        <Text style="text-4 text-16 line-height-24 text-center">{text}</Text>
      </Animated.View>
    </View>
  )
}

const styles = css.create({ card: { backgroundColor: 'rgba(0,0,0,0.8)' } })
