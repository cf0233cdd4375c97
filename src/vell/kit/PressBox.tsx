import { Touchable } from './Touchable'
import type { TouchableProps } from './Touchable'
import { View } from './View'
import { InnerButtons, useInnerButtons } from './touch/innerButtons'

/** One target where there is something to do, a plain box elsewhere. */
export function PressBox({ onPress, ...props }: TouchableProps) {
  const { hasButtons, hear } = useInnerButtons()
  if (onPress) {
    return (
      <Touchable throttleTime={300} accessible={hasButtons ? false : undefined} {...props} onPress={onPress}>
        <InnerButtons value={hear}>{props.children}</InnerButtons>
      </Touchable>
    )
  }
  const { disabled, onPressDisabled, effectless, throttleTime, activeOpacity, hitSlop, ...rest } = props
  return <View {...rest} />
}
