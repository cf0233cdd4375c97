import type { ImageStyle, TextStyle, ViewStyle } from 'react-native'
import { ruleOf, type StyleName } from './style/rules'
import { fitUnits } from './style/units'

export { styleVariables } from './style/colors'
export { columnWidth, textUnit, unit } from './style/units'

/**
 * Styles are written as class names: css('row items-center ph-12 text-14', isOpen && 'bg-fill-1', style).
 *
 * Numbers are units of a screen 375 wide and grow or shrink with the phone, up to one 430 wide: what spans
 * its row says so ("full-width"). Texts shrink less than boxes, so that small phones stay readable. A wide
 * window shows the app in a column `columnWidth()` wide. Numbers in plain style objects are real points;
 * `unit(12)` turns design units into them.
 *
 * Calls with class names only give the same shared, frozen object every time.
 */

/** Fits a box, a text and a picture alike. */
export type Style = ViewStyle & TextStyle & Omit<ImageStyle, 'overflow'> & { overflow?: 'visible' | 'hidden' }
/** What `css` takes, and what the `style` properties of the kit take. */
export type StylePart =
  StyleName | (string & {}) | ViewStyle | TextStyle | ImageStyle | false | null | undefined | 0

const sides = (start: string, end = '') =>
  ['Top', 'Bottom', 'Left', 'Right'].map((side) => start + side + end)

// React Native lets "paddingTop" win over "padding" in whatever order they come. Here the later one wins,
// so a property that covers others takes them out.
const covers: Record<string, string[] | undefined> = {
  padding: [...sides('padding'), 'paddingHorizontal', 'paddingVertical', 'paddingStart', 'paddingEnd'],
  paddingHorizontal: ['paddingLeft', 'paddingRight', 'paddingStart', 'paddingEnd'],
  paddingVertical: ['paddingTop', 'paddingBottom'],
  margin: [...sides('margin'), 'marginHorizontal', 'marginVertical', 'marginStart', 'marginEnd'],
  marginHorizontal: ['marginLeft', 'marginRight', 'marginStart', 'marginEnd'],
  marginVertical: ['marginTop', 'marginBottom'],
  borderWidth: sides('border', 'Width'),
  borderColor: sides('border', 'Color'),
  borderRadius: ['TopLeft', 'TopRight', 'BottomLeft', 'BottomRight'].map((corner) => `border${corner}Radius`),
  flex: ['flexGrow', 'flexShrink', 'flexBasis'],
}

function lay(target: Record<string, unknown>, part: object) {
  for (const property in part) {
    const covered = covers[property]
    if (covered) {
      for (const name of covered) if (name in target) delete target[name]
    }
    target[property] = (part as Record<string, unknown>)[property]
  }
}

const cache = new Map<string, Style>()
const cacheLimit = 5000

function styleOf(text: string): Style {
  const cached = cache.get(text)
  if (cached) return cached
  const style: Record<string, unknown> = {}
  for (const name of text.split(/\s+/)) {
    const rule = name && ruleOf(name)
    if (rule) lay(style, rule)
  }
  // Names with widths computed at run time would fill the cache without end.
  if (cache.size >= cacheLimit) cache.clear()
  cache.set(text, Object.freeze(style))
  return style
}

/** Class names and style objects as one style; a later part wins over an earlier one. */
export function css(...parts: StylePart[]): Style {
  let text = ''
  let style: Record<string, unknown> | undefined
  for (const part of parts) {
    if (!part) continue
    if (typeof part === 'string') {
      text = text ? `${text} ${part}` : part
      continue
    }
    style ??= {}
    if (text) lay(style, styleOf(text))
    lay(style, part)
    text = ''
  }
  if (!style) return styleOf(text)
  if (text) lay(style, styleOf(text))
  return style
}

/** Named styles: entries may be class names, style objects or results of `css`. */
css.create = <Name extends string>(sheet: Record<Name, StylePart>) => {
  const styles = {} as Record<Name, Style>
  for (const name in sheet) styles[name] = css(sheet[name])
  return styles
}

/** Fits all sizes to a screen of another width than the one that the app was loaded with. */
css.init = ({ screen }: { isBrowser?: boolean; screen: { width: number } }) => {
  fitUnits(screen.width)
  cache.clear()
}
