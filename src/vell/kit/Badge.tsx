import type { IconComponent } from '@/services/overlays'
import { css, styleVariables as colors } from './css'
import type { StylePart } from './css'
import { IconClose } from './icons/IconClose'
import { RemoveButton } from './RemoveButton'
import { oneOf } from './shared/oneOf'
import { plainText } from './shared/plainText'
import { Text } from './Text'
import { View } from './View'
import type { ViewProps } from './View'

type Family = { text: string; fill: string; border: string }

export const families = {
  grey: { text: colors.color2, fill: colors.colorFill1, border: colors.colorLine1 },
  blue: { text: '#0068E0', fill: colors.colorTip6, border: colors.colorTip4 },
  green: { text: colors.colorSuccess, fill: colors.colorSuccess6, border: colors.colorSuccess4 },
  orange: { text: colors.colorWarning, fill: colors.colorWarning6, border: colors.colorWarning4 },
  pink: { text: '#C400A3', fill: '#fbe6f7', border: '#f1a1e3' },
  purple: { text: colors.colorPrimary, fill: colors.colorBrand5, border: colors.colorBrand4 },
  red: { text: colors.colorDanger, fill: colors.colorDanger6, border: colors.colorDanger4 },
  yellow: { text: colors.colorCaution2, fill: colors.colorCaution6, border: colors.colorCaution4 },
  black: { text: colors.color1, fill: colors.colorFill1, border: colors.colorLine1 },
} satisfies Record<string, Family>

const types = {
  basic: ({ fill, border, text }: Family) => ({ ground: fill, border, text }),
  hollow: ({ border, text }: Family) => ({ ground: colors.colorTransparent, border, text }),
  pure: ({ fill, text }: Family) => ({ ground: fill, border: fill, text }),
  reverse: ({ text }: Family) => ({ ground: text, border: text, text: colors.colorWhite }),
}

const sizes = {
  xs: { text: 'text-10 line-height-14', padding: 'ph-4', side: 10 },
  sm: { text: 'text-12 line-height-16', padding: 'ph-4', side: 12 },
  md: { text: 'text-12 line-height-18', padding: 'ph-4', side: 12 },
  lg: { text: 'text-14 line-height-22', padding: 'ph-8', side: 14 },
}

const shapes = {
  square: 'rounded-0',
  round: 'rounded-18',
  bubble: 'rounded-10 rounded-top-right-0',
}

export type BadgeProps = ViewProps & {
  /** Servers send colours that the kit lacks: they show as grey. */
  color?: keyof typeof families | (string & {}) | null
  type?: keyof typeof types
  size?: keyof typeof sizes
  shape?: keyof typeof shapes
  /** Over the top right corner of its parent. */
  floating?: boolean
  /** Shows a cross that calls `onDelete`. */
  deletable?: boolean
  onDelete?: () => void
  /** A mark after the text. */
  Icon?: IconComponent
  textStyle?: StylePart
}

const familyOf = (color: string | null | undefined): Family => oneOf(families, color, 'grey')

export function Badge({
  children,
  color = 'grey',
  type = 'basic',
  size = 'md',
  shape = 'square',
  floating,
  deletable,
  onDelete,
  Icon,
  style,
  textStyle,
  ...props
}: BadgeProps) {
  if (!style && !Icon && !deletable && plainText(children) === '') return null
  const look = oneOf(types, type, 'basic')(familyOf(color))
  const { text, padding, side } = oneOf(sizes, size, 'md')
  const tint = css({ color: look.text }, textStyle)
  const mark = css('ml-4', { color: tint.color })
  return (
    <View
      {...props}
      style={css(
        'flex-none row items-center no-wrap border-0.5 max-width-100%',
        padding,
        { backgroundColor: look.ground, borderColor: look.border },
        shapes[shape],
        floating && 'absolute z-2',
        floating && { top: -6, right: -6 },
        style,
      )}
    >
      <Text numberOfLines={1} style={css(text, tint)}>
        {children}
      </Text>
      {Icon ? <Icon width={side} height={side} style={mark} /> : null}
      {deletable ? (
        <RemoveButton
          label="删除"
          Icon={IconClose}
          iconSize={side}
          iconStyle={mark}
          style=""
          hitSlop={10}
          onPress={onDelete}
        />
      ) : null}
    </View>
  )
}
