import { Dimensions, StyleSheet } from 'react-native'
import type { LayoutChangeEvent, ScrollViewProps, TextInputProps, TextStyle } from 'react-native'
import { Edge, Errata, loadYoga, MeasureMode, type Node } from 'yoga-layout/load'

export const phone = { width: 375, height: 812, scale: 2, fontScale: 1 }
Dimensions.set({ window: phone, screen: phone })

/** What React Native's renderer for tests draws. */
type Element = {
  type: string
  props: ScrollViewProps & TextInputProps
  children: (Element | string)[] | null
}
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

/** Hands the styles that place a box to Yoga; it has a setter for each. */
function dress(yoga: Yoga, node: Node, style: TextStyle) {
  const set = (name: string, ...values: unknown[]) =>
    Reflect.apply(Reflect.get(node, `set${capital(name)}`), node, values)
  for (const [name, value] of Object.entries(style)) {
    if (value == null) continue
    const kind = words.get(name)
    const [, box, side = ''] = edges.exec(name) ?? []
    if (kind) {
      const word = `${kind}_${value === 'nowrap' ? 'no-wrap' : value}`.replace('-', '_').toUpperCase()
      set(name === 'position' ? 'positionType' : name, Reflect.get(yoga, word))
    } else if (sizes.test(name)) set(name, value)
    else if (gaps.includes(name)) set('gap', gaps.indexOf(name), value)
    else if (box !== undefined) set(box || 'position', Reflect.get(Edge, capital(side) || 'All'), value)
  }
}

/** What React Native's own scroll view does for itself and its content; its stand-in in tests leaves that out. */
function styleOf({ type, props }: Element, parent?: Element): TextStyle {
  const own = StyleSheet.flatten<TextStyle>(props.style)
  const along = (horizontal?: boolean | null) => ({ flexDirection: horizontal ? 'row' : 'column' }) as const
  if (type === 'RCTScrollView') {
    return { flexGrow: 1, flexShrink: 1, overflow: 'scroll', ...along(props.horizontal), ...own }
  }
  if (parent?.type !== 'RCTScrollView') return { ...own }
  const { horizontal, contentContainerStyle } = parent.props
  return { ...own, ...along(horizontal), ...StyleSheet.flatten(contentContainerStyle) }
}

const isText = ({ type }: Element) => type === 'Text' || type === 'TextInput'
const textIn = (node: Element | string): string =>
  typeof node === 'string' ? node : (node.children ?? []).map(textIn).join('')

/** About as wide as a phone draws it: a Chinese character fills a square, a Latin one half of it. */
const widthOf = (text: string, size: number) =>
  Math.max(...text.split('\n').map((line) => line.replace(/[^ -~]/g, '  ').length)) * (size / 2)

const sizeOf = ({ props }: Element) => StyleSheet.flatten<TextStyle>(props.style)?.fontSize ?? 14

/** Of a field what stands in it. */
const textOf = (element: Element) =>
  element.type === 'Text' ? textIn(element) : String(element.props.value || element.props.placeholder || '')

type Box = { element: Element; node: Node; parent?: Box }

const topOf = ({ node, parent }: Box): number => node.getComputedTop() + (parent ? topOf(parent) : 0)

/** Yields a function that places what is drawn as phones do, by their own engine. */
export async function loadLayout() {
  const yoga = await loadYoga()
  const config = yoga.Config.create()
  config.setErrata(Errata.All) // as React Native does

  return function layOut(drawn: Element) {
    const texts: { text: string; width: number; bottom: number; isCut?: boolean }[] = []
    const boxes: Box[] = []

    function build(element: Element, parent?: Box) {
      const node = yoga.Node.create(config)
      const style = styleOf(element, parent?.element)
      const box = { element, node, parent }
      boxes.push(box)
      dress(yoga, node, style)
      if (isText(element)) {
        const fontSize = sizeOf(element)
        const { lineHeight = fontSize * 1.4 } = style
        const whole = widthOf(textOf(element), fontSize)
        node.setMeasureFunc((room, mode) => {
          const width = mode === MeasureMode.Undefined ? whole : Math.min(whole, room)
          return { width, height: lineHeight * Math.ceil(whole / Math.max(width, fontSize)) }
        })
        return node
      }
      for (const child of element.children ?? []) {
        // A phone draws no text that stands outside of a text element.
        if (typeof child === 'string') texts.push({ text: child, width: 0, bottom: 0 })
        else node.insertChild(build(child, box), node.getChildCount())
      }
      return node
    }

    const root = build(drawn)
    root.calculateLayout(phone.width, phone.height)
    const events = boxes.map((box) => {
      const { left: x, top: y, width, height } = box.node.getComputedLayout()
      if (isText(box.element)) {
        const text = textOf(box.element)
        const isCut = box.element.props.numberOfLines === 1 && widthOf(text, sizeOf(box.element)) > width + 1
        texts.push({ text, width, bottom: topOf(box) + height, isCut })
      }
      return { tell: box.element.props.onLayout, event: { nativeEvent: { layout: { x, y, width, height } } } }
    })
    root.freeRecursive()
    /** Tells everything that waits for its size how large it has become. */
    const tellSizes = () => events.forEach(({ tell, event }) => tell?.(event as LayoutChangeEvent))
    return { texts, tellSizes }
  }
}
