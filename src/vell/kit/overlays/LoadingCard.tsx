import { use, useLayoutEffect, useRef, useState } from 'react'
import { Animated, StyleSheet, View } from 'react-native'
import { onBackPress } from '@/phone/backButton'
import { css, unit } from '@/kit/css'
import { useIsThere } from '@/kit/shared/landmarks'
import { useInsets } from '@/kit/hooks/useInsets'
import { Spinner } from '@/kit/Spinner'
import { Text } from '@/kit/Text'
import { Away } from './away'
import { useMotion } from './useMotion'

type Props = {
  text: string
  /** Something is being sent, and the form must still be there if that fails. */
  isSending: boolean
  /** The user chooses files. What he takes for that is no part of the sending that follows. */
  isPicking: boolean
  isUnderDialog: boolean
}

/** Milliseconds without news after which arrow and back key work again: a call that hangs must not hold the user for ever. */
const longestCall = 30_000

/**
 * Takes every touch: what lies under it cannot be used, but for the arrow that leads back. Who has opened the wrong
 * record may leave at once.
 */
export function LoadingCard({ text, isSending, isPicking, isUnderDialog }: Props) {
  const isAway = use(Away)
  const { top } = useInsets()
  const [isHanging, setIsHanging] = useState(false)
  const leavesArrow = useIsThere('backArrow') && (!isSending || isHanging) && !isUnderDialog
  // While the overlay moves out, the call has ended: the back key works again.
  const holdsBack = isSending && !isAway
  useLayoutEffect(() => {
    if (!holdsBack) return
    const letBack = onBackPress(() => true)
    const timer = setTimeout(() => {
      letBack()
      setIsHanging(true)
    }, longestCall)
    return () => {
      letBack()
      clearTimeout(timer)
      setIsHanging(false)
    }
  }, [holdsBack, isPicking, text])
  const view = useRef<View>(null)
  const motion = useMotion(view, 'here')
  return (
    <Animated.View
      ref={view}
      testID="loading"
      aria-hidden={isAway}
      pointerEvents={isAway ? 'none' : 'box-none'}
      style={[StyleSheet.absoluteFill, css('items-center justify-center'), motion]}
    >
      {/* These empty boxes keep touches from the screen beneath. Without `collapsable={false}` phones would leave them out. */}
      <View collapsable={false} style={[StyleSheet.absoluteFill, leavesArrow && { top: top + unit(44) }]} />
      {leavesArrow && (
        <View collapsable={false} style={css('absolute top-0 left-44 right-0', { height: top + unit(44) })} />
      )}
      <Animated.View
        role="status"
        aria-live="polite"
        style={css('min-width-112 items-center pa-16 rounded-8', styles.card)}
      >
        <Spinner width={48} style="text-white" />
        {text !== '' && (
          <Text style="mt-12 text-white text-center text-16 line-height-24 text-700">{text}</Text>
        )}
      </Animated.View>
    </Animated.View>
  )
}

const styles = css.create({ card: { backgroundColor: 'rgba(0,0,0,0.8)' } })
