import { createElement, type CSSProperties } from 'react'

type Props = { style?: object; [property: string]: unknown }

/** React Native's short names, which a browser does not know. */
const sides = {
  marginHorizontal: ['marginLeft', 'marginRight'],
  marginVertical: ['marginTop', 'marginBottom'],
  paddingHorizontal: ['paddingLeft', 'paddingRight'],
  paddingVertical: ['paddingTop', 'paddingBottom'],
}

/** [{ rotate: '45deg' }] as a browser writes it. */
const written = (value: unknown) =>
  Array.isArray(value)
    ? value
        .flatMap(Object.entries)
        .map(([name, amount]) => `${name}(${amount})`)
        .join(' ')
    : value

const browserStyle = (style: object): CSSProperties =>
  Object.fromEntries(
    Object.entries(style).flatMap(([name, value]) =>
      (sides[name as keyof typeof sides] ?? [name]).map((side) => [side, written(value)]),
    ),
  )

/** The browser draws vectors itself: one plain element for each shape is all that an icon costs. */
const shape = (tag: string) =>
  function Shape({ style, ...props }: Props) {
    return createElement(tag, style ? { ...props, style: browserStyle(style) } : props)
  }

export const Svg = shape('svg')
export default Svg
export const Circle = shape('circle')
export const ClipPath = shape('clipPath')
export const Defs = shape('defs')
export const Ellipse = shape('ellipse')
export const G = shape('g')
export const LinearGradient = shape('linearGradient')
export const Path = shape('path')
export const Rect = shape('rect')
export const Stop = shape('stop')
