import { Pressable, View as BaseView } from 'react-native'
import type { Insets, PressableProps, ViewStyle } from 'react-native'
import type { KeyboardEvent, MouseEvent, ReactNode, Ref } from 'react'
import { isAndroid, isBrowser } from '@/phone/platform'
import { css } from './css'
import type { StylePart } from './css'
import { boxRole } from './touch/boxRole'
import { useOuterBox } from './touch/innerButtons'
import { useOwnPress } from './touch/useOwnPress'
import { usePressGuard } from './touch/usePressGuard'
import type { Repeat } from './touch/usePressGuard'

export type TouchableProps = Omit<PressableProps, 'style' | 'children' | 'onPress' | 'hitSlop'> & {
  ref?: Ref<BaseView>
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
  /** A press leaves the keyboard, and the input that it writes in, as they are. */
  keyboardPreserved?: boolean
}

/** In browsers React Native's boxes answer the Enter key, but only real buttons answer the space bar. */
const onSpace = (press: () => void) => (event: KeyboardEvent) => {
  if (event.key !== ' ' || event.target !== event.currentTarget || event.currentTarget.tagName === 'BUTTON')
    return
  event.preventDefault()
  press()
}

/** A browser would take the focus, and with it the keyboard, away as soon as the press begins. */
const keepFocus = (event: MouseEvent) => event.preventDefault()

/** Places an invisible child over the box and its `hitSlop`: it takes the touches that the box itself doesn't get. */
function reachOf(slop: number | Insets): ViewStyle {
  const {
    top = 0,
    bottom = 0,
    left = 0,
    right = 0,
  } = typeof slop === 'number' ? { top: slop, bottom: slop, left: slop, right: slop } : slop
  return { position: 'absolute', top: -top, bottom: -bottom, left: -left, right: -right }
}

/** What a quick second press does. On a box with a state, such as a checkbox, it is ignored: it would undo the first. */
function repeatOf({ throttleTime, role, ...props }: TouchableProps): Repeat {
  const hasState = Object.entries(props).some(
    ([name, state]) => state !== undefined && /^aria-(checked|expanded|pressed|selected)$/.test(name),
  )
  if (hasState && (role === 'radio' || role === 'tab')) return 'chosen again'
  return hasState || throttleTime ? 'same' : 'counts'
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
  keyboardPreserved,
  role = boxRole,
  hitSlop,
  children,
  ...props
}: TouchableProps) {
  useOuterBox(props.accessible !== false)
  const press = usePressGuard(
    disabled ? onPressDisabled : onPress,
    throttleTime,
    keyboardPreserved,
    repeatOf({ throttleTime, role, ...props }),
  )
  const { begin, end } = useOwnPress(press)
  const isInert = Boolean(disabled) && !onPressDisabled
  // A disabled box still takes the touch: it must not fall through to a pressable card behind it.
  const platformProps = isBrowser
    ? {
        accessibilityDisabled: isInert,
        onKeyDown: onSpace(() => press()),
        onMouseDown: keyboardPreserved ? keepFocus : undefined,
      }
    : { 'aria-disabled': Boolean(disabled) }
  // Browsers have no `hitSlop`, and on Android a disabled box takes no touches, only what lies in it: so a child fills it.
  const needsGround = isBrowser ? hitSlop : isAndroid && (props['aria-disabled'] ?? disabled)
  return (
    <Pressable
      role={role}
      {...platformProps}
      {...props}
      hitSlop={hitSlop}
      onPressIn={(event) => {
        begin(event)
        props.onPressIn?.(event)
      }}
      onPress={end}
      style={({ pressed }) => css(style, pressed && !effectless && !isInert && { opacity: activeOpacity })}
    >
      {needsGround ? <BaseView collapsable={false} style={reachOf(hitSlop ?? 0)} /> : null}
      {children}
    </Pressable>
  )
}
