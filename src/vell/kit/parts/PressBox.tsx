import { Touchable } from '../Touchable'
import type { TouchableProps } from '../Touchable'
import { View } from '../View'

/** One target where there is something to do, a plain box elsewhere. */
export function PressBox({ onPress, ...props }: TouchableProps) {
  if (onPress) return <Touchable throttleTime={300} {...props} onPress={onPress} />
  const { disabled, onPressDisabled, effectless, throttleTime, activeOpacity, hitSlop, ...rest } = props
  return <View {...rest} />
}
