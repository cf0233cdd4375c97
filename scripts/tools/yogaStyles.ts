// How React Native hands the styles of a box to Yoga, the engine that lays out on phones.
import type { TextStyle, ViewStyle } from 'react-native'
import { Edge, MeasureMode, type loadYoga, type Node } from 'yoga-layout/load'

type Yoga = Awaited<ReturnType<typeof loadYoga>>

/** Styles whose value is one of a few words, and what Yoga calls these. */
const words = new Map([
  ['alignContent', 'ALIGN'],
  ['alignItems', 'ALIGN'],
  ['alignSelf', 'ALIGN'],
  ['display', 'DISPLAY'],
  ['flexDirection', 'FLEX_DIRECTION'],
  ['flexWrap', 'WRAP'],
  ['justifyContent', 'JUSTIFY'],
  ['overflow', 'OVERFLOW'],
  ['position', 'POSITION_TYPE'],
])
const sizes = /^(flex|flexGrow|flexShrink|flexBasis|aspectRatio|width|height|(min|max)(Width|Height))$/
const gaps = ['columnGap', 'rowGap', 'gap']
const edges =
  /^(margin|padding|border(?=.*Width$)|)(Left|Top|Right|Bottom|Start|End|Horizontal|Vertical|)(Width)?$/i

const capital = (name: string) => name.charAt(0).toUpperCase() + name.slice(1)

/** Hands over the styles that place a box in one with the style `around`; Yoga has a setter for each. */
export function dress(yoga: Yoga, node: Node, style: ViewStyle, around: ViewStyle = {}) {
  // What fills a box counts there with its least size, as in React Native's own copy of Yoga (`FlexLine.cpp`).
  const least = around.flexDirection?.startsWith('row') ? style.minWidth : style.minHeight
  if (style.flex && typeof least === 'number') node.setFlexBasis(least)
  const set = (name: string, ...values: unknown[]) =>
    Reflect.apply(Reflect.get(node, `set${capital(name)}`), node, values)
  for (const [name, value] of Object.entries(style)) {
    if (typeof value !== 'number' && typeof value !== 'string') continue
    const kind = words.get(name)
    const [, box, side = ''] = edges.exec(name) ?? []
    if (kind) {
      const word = `${kind}_${value === 'nowrap' ? 'no-wrap' : value}`.replace('-', '_').toUpperCase()
      set(name === 'position' ? 'positionType' : name, Reflect.get(yoga, word))
    } else if (sizes.test(name)) {
      const isNoLimit = /^m/.test(name) && value === 'auto' // Yoga's own setters know no such word
      set(name, isNoLimit ? undefined : value)
    } else if (gaps.includes(name)) set('gap', gaps.indexOf(name), value)
    else if (box !== undefined) set(box || 'position', Reflect.get(Edge, capital(side) || 'All'), value)
  }
}

/** About as wide as a phone draws it: a Chinese character fills a square, a Latin one half of it. */
export const widthOf = (text: string, size: number) =>
  Math.max(...text.split('\n').map((line) => line.replace(/[^ -~]/g, '  ').length)) * (size / 2)

type TextBox = TextStyle & { numberOfLines?: number }

/** An iPhone's pixels for each point. */
const density = 3

/** Lets a box be as large as its text, and hands back how high that is in a box so wide. */
export function fill(node: Node, text: string, style: TextBox) {
  const { fontSize = 14, lineHeight = fontSize * 1.4, numberOfLines = Infinity } = style
  const whole = widthOf(text, fontSize)
  const heightIn = (width: number) =>
    lineHeight * Math.min(Math.ceil(whole / Math.max(width, fontSize)), numberOfLines || Infinity)
  node.setMeasureFunc((room, mode, roomAbove, heightMode) => {
    const width = mode === MeasureMode.Undefined ? whole : Math.min(whole, room)
    const height = Math.ceil(heightIn(width) * density - 1e-6) / density // React Native hands on whole ones
    return { width, height: heightMode === MeasureMode.Undefined ? height : Math.min(height, roomAbove) }
  })
  return heightIn
}
