import { useEffect, useEffectEvent, useRef } from 'react'
import { Animated, KeyboardAvoidingView, Pressable, StyleSheet, View } from 'react-native'
import { onBackPress } from '@/phone/backButton'
import { css } from '@/kit/css'
import { isStrayClick } from '@/kit/parts/strayClick'
import { closeLayer } from './layers'
import type { Layer } from './layers'
import { useEntrance } from './motion'
import { useDialogKeys } from './useDialogKeys'

/** A dimmed backdrop and the content over it, placed by the layer's style. */
export function LayerView({ layer, isTop }: { layer: Layer; isTop: boolean }) {
  const { owner, persistent, keepsFocus, label, onEnter, content } = layer
  const { top, right, bottom, left, backgroundColor = 'rgba(0,0,0,0.5)', ...placement } = css(layer.style)
  const frame = useRef<View>(null)
  const progress = useEntrance(160)

  const close = () => closeLayer(owner)
  const escape = layer.onEscape ?? (persistent ? () => undefined : close)
  useDialogKeys(frame, { isTop, keepsFocus, onEscape: escape, onEnter })

  const onBack = useEffectEvent(escape)
  useEffect(
    () =>
      onBackPress(() => {
        onBack()
        return true
      }),
    [],
  )

  return (
    <Animated.View
      pointerEvents="box-none"
      style={[
        StyleSheet.absoluteFill,
        styles.layer,
        { top: top || 0, bottom: bottom || 0, opacity: progress },
      ]}
    >
      <Pressable
        testID="backdrop"
        accessible={false}
        tabIndex={-1}
        aria-hidden
        onPress={persistent ? undefined : (event) => isStrayClick(event) || close()}
        style={[StyleSheet.absoluteFill, styles.backdrop, { backgroundColor }]}
      />
      <KeyboardAvoidingView
        behavior="padding"
        pointerEvents="box-none"
        style={[styles.fill, { marginLeft: left || 0, marginRight: right || 0 }]}
      >
        <View
          ref={frame}
          role={keepsFocus ? undefined : 'dialog'}
          aria-modal={!keepsFocus}
          aria-label={label}
          tabIndex={-1}
          pointerEvents="box-none"
          style={[styles.content, placement]}
        >
          {content}
        </View>
      </KeyboardAvoidingView>
    </Animated.View>
  )
}

const styles = StyleSheet.create({
  layer: { overflow: 'hidden' }, // a panel slides out from under its anchor
  fill: { flex: 1 },
  backdrop: { cursor: 'auto' },
  content: { flex: 1, justifyContent: 'center', outlineStyle: 'solid', outlineWidth: 0 },
})
