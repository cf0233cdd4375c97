import { css } from './css'
import { Touchable } from './Touchable'
import type { TouchableProps } from './Touchable'
import { View } from './View'

export type CardProps = TouchableProps & {
  /** "flat" has no rounded corners. */
  type?: 'flat'
}

/** A white block for grouped content; with `onPress` all of it is one target. */
export function Card({ type, style, onPress, throttleTime = 300, effectless, ...props }: CardProps) {
  const box = css('bg-white pa-12', type !== 'flat' && 'rounded-8', style)
  if (!onPress) {
    const { disabled, onPressDisabled, activeOpacity, hitSlop, role, ...rest } = props
    return <View {...rest} style={box} />
  }
  return (
    <Touchable
      activeOpacity={0.8}
      {...props}
      onPress={onPress}
      effectless={effectless}
      throttleTime={throttleTime}
      style={box}
    />
  )
}
