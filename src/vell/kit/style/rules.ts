import { Platform } from 'react-native'
import { isAndroid, isIOS } from '@/phone/platform'
import { colorOf, type ColorWord } from './colors'
import { lineWidth, textUnit, unit } from './units'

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

const fixed = {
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
  // For inputs whose frame shows the focus itself, in place of the browser's ring.
  'no-outline': { outlineStyle: 'solid', outlineWidth: 0 },
  'text-center': { textAlign: 'center' },
  'text-left': { textAlign: 'left' },
  'text-right': { textAlign: 'right' },
  'line-through': { textDecorationLine: 'line-through' },
} satisfies Record<string, Rules>
const fixedRules = new Map<string, Rules>(Object.entries(fixed))

const places = {
  start: 'flex-start',
  end: 'flex-end',
  center: 'center',
  stretch: 'stretch',
  baseline: 'baseline',
  between: 'space-between',
  around: 'space-around',
}
const placeValues = new Map<string, string>(Object.entries(places))
const place: Read = (text) => placeValues.get(text)

// Prefix of a class name, the property it sets and how the rest of the name is read. Longer prefixes first.
const families = [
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
] as const satisfies [string, string, Read][]

type PrefixOf<Property> = Extract<(typeof families)[number], readonly [string, Property, Read]>[0]

/** The names that editors propose. Those with a number in them are too many to be listed. */
export type StyleName =
  | keyof typeof fixed
  | `${PrefixOf<'alignItems' | 'justifyContent' | 'alignSelf'>}${keyof typeof places}`
  | `${'text-' | PrefixOf<'backgroundColor' | 'border'>}${ColorWord}`

// Most Chinese fonts outside iOS have a regular and a bold face only: a medium text would show as a regular one. Before
// Android 9 nothing below 700 is bold.
const bold = isAndroid && Number(Platform.Version) < 28 ? '700' : '600'
const weights: Record<number, string | undefined> = isIOS ? {} : { 500: bold, 600: bold }

// The navigator's name for the phone's own font, in which Android then measures a text as well (`plugins/withShell.js`).
const font = isAndroid && { fontFamily: 'System' }

function textRule(rest: string): Rules | undefined {
  // No digits font comes with the app: digits of one width keep columns of numbers straight.
  if (rest === 'din') return { fontVariant: ['tabular-nums'] }
  const value = number(rest)
  if (value === undefined || value < 10) {
    const color = colorOf(rest)
    return color === undefined ? undefined : { color }
  }
  if (value < 100) return { fontSize: textUnit(value), ...font }
  return { fontWeight: weights[value] ?? String(value) }
}

/** What one class name sets; nothing for an unknown one. */
export function ruleOf(name: string): Rules | undefined {
  const known = fixedRules.get(name)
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
