import { useEffect, useEffectEvent, useRef } from 'react'
import { Animated, Pressable, StyleSheet, View } from 'react-native'
import { onBackPress } from '@/phone/backButton'
import { css } from '@/kit/css'
import { useInert } from '@/kit/shared/inert'
import { RoomForKeyboard } from '@/kit/typing/RoomForKeyboard'
import { isRepeated } from '@/kit/touch/strayPress'
import { useOwnPress } from '@/kit/touch/useOwnPress'
import { Away, departure } from './away'
import { closeLayer, forgetLayer, isModal, isOnlyNote } from './layers'
import type { Layer } from './layers'
import { useDialogKeys } from './useDialogKeys'
import { useMotion } from './useMotion'

type Props = {
  layer: Layer
  /** "under" another dialog; "away" while another screen covers its own; "leaving" when it has been closed. */
  place: 'top' | 'open' | 'under' | 'away' | 'leaving'
}

/** One open dialog or panel. `Away` tells everything in it when to move out. */
export function LayerView({ layer, place }: Props) {
  const isLeaving = place === 'leaving'
  useEffect(() => {
    if (!isLeaving) return
    const timer = setTimeout(() => forgetLayer(layer), departure)
    return () => clearTimeout(timer)
  }, [isLeaving, layer])
  return (
    <Away value={isLeaving || place === 'away'}>
      <Dialog layer={layer} place={place} />
    </Away>
  )
}

/** A dimmed backdrop and the content over it, placed by the layer's style. */
function Dialog({ layer, place }: Props) {
  const { owner, slides, persistent, keepsFocus, label, onEnter, content } = layer
  const { top, right, bottom, left, backgroundColor = 'rgba(0,0,0,0.5)', ...placement } = css(layer.style)
  const root = useRef<View>(null)
  const ground = useRef<View>(null)
  const frame = useRef<View>(null)
  const isAway = place === 'leaving' || place === 'away'
  const isInert = isAway || place === 'under'
  const isNote = isOnlyNote(layer)
  // Every box of the layer needs this: in a browser a "box-none" inside a "none" lets its children be touched.
  const touches = isInert || isNote ? 'none' : 'box-none'
  const motion = useMotion(slides ? ground : root, 'here')
  useInert(root, isInert)

  const close = () => closeLayer(owner)
  /** The second half of a slow double tap leaves open what the first has opened. */
  const tap = useOwnPress(() => isRepeated() || close())
  useDialogKeys(frame, { isOpen: !isAway, isTop: place === 'top', keepsFocus, onEnter })

  const leave = layer.onEscape ?? (persistent ? () => undefined : close)
  const onBack = useEffectEvent(leave)
  useEffect(() => {
    if (isAway || isNote) return
    return onBackPress(() => {
      onBack()
      return true
    })
  }, [isAway, isNote])

  return (
    <Animated.View
      ref={root}
      aria-hidden={isInert}
      pointerEvents={touches}
      style={[
        StyleSheet.absoluteFill,
        styles.layer,
        { top: top || 0, bottom: bottom || 0 },
        !slides && motion,
      ]}
    >
      {/* Beside suggestions the screen goes on taking presses: a tap on its next field closes them. */}
      {!keepsFocus && (
        <Animated.View ref={ground} style={[StyleSheet.absoluteFill, slides && motion]}>
          <Pressable
            testID="backdrop"
            accessible={false}
            tabIndex={-1}
            aria-hidden
            onPressIn={tap.begin}
            onPress={persistent ? undefined : tap.end}
            style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor }]}
          />
        </Animated.View>
      )}
      {/* On phones `pointerEvents` would turn these into native views and back, and a field in them would lose the focus. */}
      <RoomForKeyboard
        collapsable={false}
        pointerEvents={touches}
        style={[styles.fill, { marginLeft: left || 0, marginRight: right || 0 }]}
      >
        <View
          ref={frame}
          collapsable={false}
          role={keepsFocus ? undefined : 'dialog'}
          aria-modal={isModal(layer)}
          aria-label={label}
          onAccessibilityEscape={isNote ? undefined : () => leave()} // what VoiceOver has for a back key
          tabIndex={-1}
          pointerEvents={touches}
          style={[styles.content, placement]}
        >
          {content}
        </View>
      </RoomForKeyboard>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' }, // a panel slides out from under its anchor
  fill: { flex: 1 },
  backdrop: { cursor: 'auto' },
  content: { flex: 1, justifyContent: 'center', outlineStyle: 'solid', outlineWidth: 0 },
})
