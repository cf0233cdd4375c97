import { Dimensions, PixelRatio, Platform } from 'react-native'
import type { ImageStyle, TextStyle, ViewStyle } from 'react-native'

/**
 * Styles are written as class names: css('row items-center ph-12 text-14', isOpen && 'bg-fill-1', style).
 *
 * Numbers are units of a screen 375 wide and grow or shrink with the phone ("width-375" always spans it).
 * Texts shrink less than boxes, so that small phones stay readable. A wide browser window shows the app
 * in a column `columnWidth()` wide, so nothing grows further. Numbers in plain style objects are real
 * points; `unit(12)` turns design units into them.
 *
 * Calls with class names only give the same shared, frozen object every time.
 */

/** Fits a box, a text and a picture alike. */
export type Style = ViewStyle & TextStyle & Omit<ImageStyle, 'overflow'> & { overflow?: 'visible' | 'hidden' }
/** What `css` takes, and what the `style` properties of the kit take. */
export type StylePart = string | ViewStyle | TextStyle | ImageStyle | false | null | undefined | 0

const widestColumn = 430
const smallestText = 0.94

/** In a numbered family the base and the 2 are for text, the 4 for borders and the 6 for grounds. */
export const styleVariables = {
  color1: '#1B1E2B',
  color2: '#4F5568',
  color3: '#676D80',
  color7: '#FFFFFF',
  colorPrimary: '#5548CC',
  colorSecondary: '#DD6418',
  colorWhite: '#FFFFFF',
  colorBlack: '#000000',
  colorTransparent: 'transparent',
  colorBorder: '#D8DBE4',
  colorLightGrey: '#ECEEF3',
  colorGreen: '#0B7A4B',
  colorNegative: '#8C2F1D',
  colorBrand1: '#5548CC',
  colorBrand2: '#7C72DC',
  colorBrand3: '#A9A2EA',
  colorBrand4: '#CFCBF4',
  colorBrand5: '#F0EFFC',
  colorFill1: '#F4F5F9',
  colorFill2: '#E9EBF1',
  colorFill5: '#FBFBFD',
  colorLine1: '#E6E8EE',
  colorLine2: '#D0D4DE',
  colorDanger: '#CF2E2E',
  colorDanger2: '#A92323',
  colorDanger4: '#F3BDBD',
  colorDanger6: '#FDF0F0',
  colorWarning: '#B45309',
  colorWarning2: '#8F4106',
  colorWarning4: '#F4CFA3',
  colorWarning6: '#FEF5E9',
  colorSuccess: '#0B7A4B',
  colorSuccess4: '#A8DCC3',
  colorSuccess6: '#EBF8F1',
  colorTip: '#1F5FCC',
  colorTip4: '#B4CDF5',
  colorTip6: '#EDF3FE',
  colorCaution2: '#806000',
  colorCaution4: '#EBD58A',
  colorCaution6: '#FDF8E3',
  colorTagDanger: '#CF2E2E',
  colorTagWarning: '#FBE3C4',
}

/** Words for class names that have no variable. Levels 4 to 7 are for dark and coloured grounds. */
const furtherWords = {
  4: '#FFFFFF',
  5: '#E9EBF1',
  6: '#D0D4DE',
  purple: styleVariables.colorPrimary,
  fill3: '#DCDFE7',
  danger1: styleVariables.colorDanger,
  warning5: '#FBE3C4',
  tagtip: '#D6E4FC',
  lightblue: '#EDF3FE',
  lightgreen: '#EBF8F1',
  lightyellow: '#FDF8E3',
}

// "text-fill-1", "text-fill1" and `colorFill1` are one colour: words are kept without hyphens, in small letters.
const colors = new Map<string, string>(Object.entries(furtherWords))
for (const [name, value] of Object.entries(styleVariables)) colors.set(name.slice(5).toLowerCase(), value)
const colorOf = (word: string) => colors.get(word.replaceAll('-', '').toLowerCase())

let scale = 1
let textScale = 1
let column = 375

/** The width of the app's column in points: the phone's width, or a phone-wide column in a wide window. */
export const columnWidth = () => column

/** Less than one unit is a line, and no thinner than the screen can draw. */
const lineWidth = (value: number) => (value > 0 && value < 1 ? Math.max(value, 1 / PixelRatio.get()) : value)
const rounded = (value: number) => Math.round(value * 100) / 100

/** Design units as points. */
export const unit = (value: number) => (value > 0 && value < 1 ? lineWidth(value) : rounded(value * scale))
const textUnit = (value: number) => rounded(value * textScale)

type Value = string | number | readonly string[] | undefined
type Rules = Record<string, Value>
type Read = (text: string) => Value

const number = (text: string) => (/^-?(\d+\.?\d*|\.\d+)$/.test(text) ? Number(text) : undefined)
const scaled =
  (grow: (value: number) => number): Read =>
  (text) => {
    const value = number(text)
    return value === undefined ? undefined : grow(value)
  }
const plain = scaled((value) => value)
const line = scaled(lineWidth)
const length = scaled(unit)
const size: Read = (text) =>
  text === 'auto' ? text : text.endsWith('%') && number(text.slice(0, -1)) !== undefined ? text : length(text)

const fixed: Record<string, Rules> = {
  row: { flexDirection: 'row' },
  column: { flexDirection: 'column' },
  'row-reverse': { flexDirection: 'row-reverse' },
  wrap: { flexWrap: 'wrap' },
  'no-wrap': { flexWrap: 'nowrap' },
  'flex-auto': { flex: undefined, flexGrow: 1, flexShrink: 1, flexBasis: 'auto' },
  'flex-none': { flex: undefined, flexGrow: 0, flexShrink: 0, flexBasis: 'auto' },
  'full-width': { width: '100%' },
  'border-box': { boxSizing: 'border-box' },
  absolute: { position: 'absolute' },
  relative: { position: 'relative' },
  'overflow-hidden': { overflow: 'hidden' },
  'overflow-visible': { overflow: 'visible' },
  'overflow-auto': { overflow: 'scroll' },
  hidden: { overflow: 'hidden' },
  'no-scroll': { overflow: 'hidden' },
  'border-solid': { borderStyle: 'solid' },
  'border-dashed': { borderStyle: 'dashed' },
  'text-center': { textAlign: 'center' },
  'text-left': { textAlign: 'left' },
  'text-right': { textAlign: 'right' },
  'line-through': { textDecorationLine: 'line-through' },
}

const places: Record<string, string> = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
  baseline: 'baseline',
  between: 'space-between',
  around: 'space-around',
}
const place: Read = (text) => places[text]

// Prefix of a class name, the property it sets and how the rest of the name is read. Longer prefixes first.
const families: [string, string, Read][] = [
  ['items-', 'alignItems', place],
  ['justify-', 'justifyContent', place],
  ['self-', 'alignSelf', place],
  ['flex-', 'flex', plain],
  ['grow-', 'flexGrow', plain],
  ['shrink-', 'flexShrink', plain],
  ['gap-', 'gap', length],
  ['mt-', 'marginTop', length],
  ['mb-', 'marginBottom', length],
  ['ml-', 'marginLeft', length],
  ['mr-', 'marginRight', length],
  ['mh-', 'marginHorizontal', length],
  ['mv-', 'marginVertical', length],
  ['ma-', 'margin', length],
  ['pt-', 'paddingTop', length],
  ['pb-', 'paddingBottom', length],
  ['pl-', 'paddingLeft', length],
  ['pr-', 'paddingRight', length],
  ['ph-', 'paddingHorizontal', length],
  ['pv-', 'paddingVertical', length],
  ['pa-', 'padding', length],
  ['min-width-', 'minWidth', size],
  ['max-width-', 'maxWidth', size],
  ['min-height-', 'minHeight', size],
  ['max-height-', 'maxHeight', size],
  ['line-height-', 'lineHeight', scaled(textUnit)],
  ['width-', 'width', size],
  ['height-', 'height', size],
  ['top-', 'top', size],
  ['right-', 'right', size],
  ['bottom-', 'bottom', size],
  ['left-', 'left', size],
  ['z-', 'zIndex', plain],
  ['opacity-', 'opacity', plain],
  ['rounded-top-left-', 'borderTopLeftRadius', length],
  ['rounded-top-right-', 'borderTopRightRadius', length],
  ['rounded-bottom-left-', 'borderBottomLeftRadius', length],
  ['rounded-bottom-right-', 'borderBottomRightRadius', length],
  ['rounded-', 'borderRadius', length],
  ['border-top-', 'borderTop', line],
  ['border-bottom-', 'borderBottom', line],
  ['border-left-', 'borderLeft', line],
  ['border-right-', 'borderRight', line],
  ['border-', 'border', line],
  ['bg-', 'backgroundColor', colorOf],
]

// Most Chinese fonts outside iOS have a regular and a bold face only: a medium text would show as a regular one.
const medium = Platform.OS === 'ios' ? '500' : '600'

function textRule(rest: string): Rules | undefined {
  // No digits font comes with the app: digits of one width keep columns of numbers straight.
  if (rest === 'din') return { fontVariant: ['tabular-nums'] }
  const value = number(rest)
  if (value === undefined || value < 10) {
    const color = colorOf(rest)
    return color === undefined ? undefined : { color }
  }
  if (value < 100) return { fontSize: textUnit(value) }
  return { fontWeight: value === 500 ? medium : String(value) }
}

function ruleOf(name: string): Rules | undefined {
  const known = fixed[name]
  if (known) return known
  if (name.startsWith('text-')) return textRule(name.slice(5))
  const family = families.find(([prefix]) => name.startsWith(prefix))
  if (!family) return undefined
  const [prefix, property, read] = family
  const rest = name.slice(prefix.length)
  const value = read(rest)
  if (!property.startsWith('border') || property.endsWith('Radius')) {
    return value === undefined ? undefined : { [property]: value }
  }
  if (value !== undefined) return { [`${property}Width`]: value }
  const color = colorOf(rest)
  return color === undefined ? undefined : { [`${property}Color`]: color }
}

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
  // Widths worked out at run time make ever new names.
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

/** Fits the sizes to the window. They already fit the window that was there when the app loaded. */
css.init = ({ screen }: { isBrowser?: boolean; screen: { width: number } }) => {
  if (!(screen.width > 0)) return
  column = Math.min(screen.width, widestColumn)
  scale = column / 375
  textScale = Math.max(scale, smallestText)
  cache.clear()
}

css.init({ screen: Dimensions.get('window') })
