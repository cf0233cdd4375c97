import type { ReactNode } from 'react'
import type { Animated } from 'react-native'
import { SafeAreaInsetsContext } from 'react-native-safe-area-context'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useInsets } from '@/kit/hooks/useInsets'
import { SlideIn } from './SlideIn'

const card = css('bg-white rounded-top-left-12 rounded-top-right-12 hidden max-height-90%', { flexShrink: 1 })

/** White, rounded at the top, clear of the phone's own bars: what every bottom sheet stands on. */
export function SheetCard(props: { style?: StylePart; offset?: Animated.Value; children: ReactNode }) {
  const { style, offset, children } = props
  const insets = useInsets()
  return (
    <SlideIn
      offset={offset}
      style={css(card, { marginTop: insets.top, paddingBottom: insets.bottom }, style)}
    >
      <SafeAreaInsetsContext value={{ ...insets, bottom: 0 }}>{children}</SafeAreaInsetsContext>
    </SlideIn>
  )
}
