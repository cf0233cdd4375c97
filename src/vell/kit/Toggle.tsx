import { useImperativeHandle, useLayoutEffect, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { Animated } from 'react-native'
import { isBrowser } from '@/phone/platform'
import { css } from './css'
import type { StylePart } from './css'
import { Node } from './Node'
import { wantsLessMotion } from './motion/lessMotion'
import { plainText } from './shared/plainText'
import { quietHandle } from './shared/quietHandle'
import type { QuietHandle } from './shared/quietHandle'
import { Touchable } from './Touchable'
import { View } from './View'

export type ToggleProps = {
  ref?: Ref<QuietHandle>
  value?: unknown
  trueValue?: unknown
  falseValue?: unknown
  label?: ReactNode
  onChange?: (change: { value: unknown; label: ReactNode }) => void
  style?: StylePart
  'aria-label'?: string
}

/** A switch between two values. */
export function Toggle({
  ref,
  value,
  trueValue = true,
  falseValue = false,
  label,
  onChange,
  style,
  'aria-label': name = plainText(label),
}: ToggleProps) {
  const isOn = value === trueValue
  const [shift] = useState(() => new Animated.Value(isOn ? 20 : 0))
  useImperativeHandle(ref, () => quietHandle)
  useLayoutEffect(() => {
    const duration = wantsLessMotion() ? 0 : 300
    Animated.timing(shift, { toValue: isOn ? 20 : 0, duration, useNativeDriver: !isBrowser }).start()
  }, [shift, isOn])
  return (
    <View style={css('row items-center justify-end', style)}>
      <Node style={css('text-16 line-height-24 text-3 mr-16')}>{label}</Node>
      <Touchable
        role="switch"
        aria-checked={isOn}
        aria-label={name}
        hitSlop={8}
        effectless
        style={css('width-51 height-31 rounded-16 pa-1', isOn ? 'bg-primary' : 'bg-fill-3')}
        onPress={() => onChange?.({ value: isOn ? falseValue : trueValue, label })}
      >
        <Animated.View
          style={[css('width-29 height-29 rounded-15 bg-white'), { transform: [{ translateX: shift }] }]}
        />
      </Touchable>
    </View>
  )
}
