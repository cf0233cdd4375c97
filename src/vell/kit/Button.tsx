import type { ReactNode } from 'react'
import { isAndroid } from '@/phone/platform'
import type { IconComponent } from '@/services/overlays'
import { css } from './css'
import type { StylePart } from './css'
import type { ButtonType } from './buttonTypes'
import { Node } from './Node'
import { oneOf } from './shared/oneOf'
import { plainText } from './shared/plainText'
import { Spinner } from './Spinner'
import { Text } from './Text'
import { useLargeTexts } from './TextSize'
import { Touchable } from './Touchable'
import type { TouchableProps } from './Touchable'
import { View } from './View'

export type ButtonSize = 'xs' | 'sm' | 'md' | 'lg' | 'xl' | 'xxl'

export type ButtonProps = Omit<TouchableProps, 'effectless' | 'children'> & {
  children?: ReactNode
  /** "flat" has no frame; without a type it looks like "tertiary". */
  type?: ButtonType
  /** "xxl" fills the width, or shares a row evenly with its neighbours. */
  size?: ButtonSize
  textStyle?: StylePart
  IconLeft?: IconComponent
  IconRight?: IconComponent
  /** Busy: shows a spinner, in place of a text so that it keeps its size, and ignores presses. */
  loading?: boolean
  noFeedback?: boolean
  itemStyle?: StylePart
  contentStyle?: StylePart
  opacity?: number
  allowFontScaling?: boolean
}

const framed = 'row items-center justify-center max-width-100%'

const looks: Record<ButtonType, { box: string; text: string }> = {
  primary: { box: 'bg-primary border-primary', text: 'text-white' },
  secondary: { box: 'bg-white border-primary', text: 'text-primary' },
  tertiary: { box: 'bg-white border-border', text: 'text-1' },
  fourth: { box: 'bg-brand-5 border-brand-5', text: 'text-primary' },
  'danger-2': { box: 'bg-white border-danger', text: 'text-danger' },
  flat: { box: '', text: 'text-primary' },
}
const disabledLooks: typeof looks = {
  primary: { box: 'bg-fill-3 border-fill-3', text: 'text-2' },
  secondary: { box: 'bg-fill-1 border-line-1', text: 'text-3' },
  tertiary: { box: 'bg-fill-1 border-line-1', text: 'text-3' },
  fourth: { box: 'bg-fill-1 border-fill-1', text: 'text-3' },
  'danger-2': { box: 'bg-fill-1 border-line-1', text: 'text-3' },
  flat: { box: '', text: 'text-3' },
}

const sizes: Record<ButtonSize, { box: string; text: string; height: number; icon: number }> = {
  xs: { box: 'ph-8 rounded-4', text: 'text-12', height: 24, icon: 12 },
  sm: { box: 'ph-12 rounded-4', text: 'text-12', height: 28, icon: 14 },
  md: { box: 'ph-12 rounded-6', text: 'text-14', height: 32, icon: 16 },
  lg: { box: 'ph-16 rounded-8', text: 'text-14 text-500', height: 40, icon: 16 },
  xl: { box: 'ph-20 rounded-8', text: 'text-16 text-500', height: 44, icon: 18 },
  // Grows sideways in a row; in a column the greatest height keeps it from growing downwards.
  xxl: {
    box: 'ph-16 rounded-8 flex-1 self-stretch max-height-48',
    text: 'text-16 text-500',
    height: 48,
    icon: 20,
  },
}

const thumb = 44

/** A press within `throttleTime` (300 ms) of the last one is ignored: a double tap is one press. */
export function Button({
  children,
  type = 'primary',
  size,
  textStyle,
  IconLeft,
  IconRight,
  loading,
  disabled,
  noFeedback,
  itemStyle,
  contentStyle,
  opacity,
  allowFontScaling,
  activeOpacity = 0.7,
  throttleTime = 300,
  hitSlop,
  style,
  onPress,
  ...props
}: ButtonProps) {
  const isFlat = type === 'flat'
  const isLarge = useLargeTexts() && !isFlat
  const { box, text } = oneOf(disabled ? disabledLooks : looks, type, 'tertiary')
  const { height, icon, ...measures } = oneOf(sizes, size, isFlat ? 'md' : 'lg')
  const isText = plainText(children) !== undefined
  const isHidden = loading && isText && 'opacity-0'
  const label = css(measures.text, text, textStyle, isHidden)
  const tint = { color: label.color }
  const reach = Math.max(0, (thumb - height) / 2)
  const look = css(
    framed,
    !isFlat && `border-1 min-height-${height} ${measures.box} ${box}`,
    isLarge && 'ph-8',
    opacity !== undefined && { opacity },
    style,
    itemStyle,
  )

  const content = (
    <>
      {loading ? (
        <Spinner width={icon} height={icon} style={css(tint, isText ? 'absolute' : 'mr-8')} />
      ) : null}
      {IconLeft ? <IconLeft width={icon} height={icon} style={css(tint, isHidden, 'mr-4')} /> : null}
      {isText ? (
        <Text numberOfLines={1} style={label} allowFontScaling={allowFontScaling}>
          {children}
        </Text>
      ) : (
        <Node style={label}>{children}</Node>
      )}
      {IconRight ? <IconRight width={icon} height={icon} style={css(tint, isHidden, 'ml-4')} /> : null}
    </>
  )

  return (
    <Touchable
      role={isFlat ? undefined : 'button'}
      // Android writes it into the name, and never takes it out (`BaseViewManager.java`).
      aria-busy={(!isAndroid && loading) || undefined}
      {...props}
      onPress={loading ? undefined : onPress}
      disabled={disabled}
      effectless={noFeedback || loading}
      activeOpacity={activeOpacity}
      throttleTime={throttleTime}
      hitSlop={hitSlop ?? (isFlat ? undefined : { top: reach, bottom: reach })}
      // Neighbours that share a row evenly leave each other the room that large texts need.
      style={isLarge && look.flex ? css(look, 'flex-auto') : look}
    >
      {contentStyle ? <View style={css(framed, contentStyle)}>{content}</View> : content}
    </Touchable>
  )
}
