import type { ReactNode } from 'react'
import { Svg } from '@/kit/svg'
import type { SvgProps } from '@/kit/SvgProps'
import { css } from '../../css'
import type { StylePart } from '../../css'

export type IconProps = Omit<SvgProps, 'style' | 'children'> & {
  /** Its text colour colours the icon. It takes the place of the icon's own style as a whole. */
  style?: StylePart
  /** The mark inside: the tick in a disc. Icons without one ignore it. */
  patternColor?: string
}

type Size = number | readonly [width: number, height: number]
const sides = (size: Size) => (typeof size === 'number' ? [size, size] : size)

// The types of styles also allow animated values, which the root's properties don't take.
const fixed = (value: unknown) => (typeof value === 'number' || typeof value === 'string' ? value : undefined)

type DrawingProps = IconProps & {
  /** What the shapes are measured in. Null draws them 1:1, so that a smaller box crops them. */
  canvas?: Size | null
  /** In points, where the icon's user names none. */
  size?: Size
  /** The icon's own style. */
  look?: StylePart
  children: ReactNode
}

/** The root of every icon. */
export function Drawing({
  canvas = 24,
  size = canvas ?? 24,
  look = 'text-1',
  style,
  color,
  opacity,
  width,
  height,
  patternColor,
  ...props
}: DrawingProps) {
  const [ownWidth, ownHeight] = sides(size)
  // A style's colour would win over `color` in a browser, and its opacity would count twice on a phone.
  const {
    color: textColor,
    opacity: styleOpacity,
    width: styleWidth,
    height: styleHeight,
    ...box
  } = css(style || look)
  return (
    <Svg
      viewBox={canvas ? `0 0 ${sides(canvas).join(' ')}` : undefined}
      width={width ?? fixed(styleWidth) ?? ownWidth}
      height={height ?? fixed(styleHeight) ?? ownHeight}
      color={color ?? textColor}
      opacity={opacity ?? fixed(styleOpacity)}
      style={{ flexShrink: 0, ...box }}
      {...props}
    />
  )
}
