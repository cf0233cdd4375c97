import { Platform, Pressable } from 'react-native'
import type { Insets, PressableProps, View } from 'react-native'
import type { KeyboardEvent, ReactNode, Ref } from 'react'
import { css } from './css'
import type { StylePart } from './css'
import { usePressGuard } from './parts/usePressGuard'

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'hitSlop'> & {
  ref?: Ref<View>
  style?: StylePart
  children?: ReactNode
  onPress?: (() => unknown) | null
  /** Called in place of `onPress` while disabled. */
  onPressDisabled?: (() => unknown) | null
  hitSlop?: number | Insets | null
  /** No feedback while pressed. */
  effectless?: boolean
  activeOpacity?: number
  /** Presses within this many milliseconds of the last one are ignored. */
  throttleTime?: number
}

// In a browser the role alone would make a <button>, which must not hold another one; rows and cards do.
// The trailing blank keeps the box a plain one, and the role stays.
const boxRole = (Platform.OS === 'web' ? 'button ' : 'button') as 'button'

/** The browser's own boxes answer only the Enter key. */
const onSpace = (press: () => void) => (event: KeyboardEvent) => {
  if (event.key !== ' ' || event.target !== event.currentTarget || event.currentTarget.tagName === 'BUTTON')
    return
  event.preventDefault()
  press()
}

/** A box that answers presses. */
export function Touchable({
  style,
  disabled,
  onPress,
  onPressDisabled,
  effectless,
  activeOpacity = 0.6,
  throttleTime = 0,
  role = boxRole,
  ...props
}: TouchableProps) {
  const press = usePressGuard(disabled ? onPressDisabled : onPress, throttleTime)
  const isInert = Boolean(disabled) && !onPressDisabled
  // A disabled box still takes the touch: it must not fall through to a pressable card behind it.
  const platformProps =
    Platform.OS === 'web'
      ? { accessibilityDisabled: isInert, onKeyDown: onSpace(press) }
      : { 'aria-disabled': Boolean(disabled) }
  return (
    <Pressable
      role={role}
      {...platformProps}
      {...props}
      onPress={() => press()}
      style={({ pressed }) => css(style, pressed && !effectless && !isInert && { opacity: activeOpacity })}
    />
  )
}
