import { Dimensions, StyleSheet } from 'react-native'
import type { LayoutChangeEvent, ScrollViewProps, TextInputProps, TextStyle } from 'react-native'
import { Edge, Errata, loadYoga, type Node } from 'yoga-layout/load'
import { dress, fill, widthOf } from './yogaStyles'

export const phone = { width: 375, height: 812, scale: 3, fontScale: 1 }
Dimensions.set({ window: phone, screen: phone })

/** What React Native's renderer for tests draws. */
type Element = {
  type: string
  props: ScrollViewProps & TextInputProps
  children: (Element | string)[] | null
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

const sizeOf = ({ props }: Element) => StyleSheet.flatten<TextStyle>(props.style)?.fontSize ?? 14

/** Of a field what stands in it. */
const textOf = (element: Element) =>
  element.type === 'Text' ? textIn(element) : String(element.props.value || element.props.placeholder || '')

type Box = {
  element: Element
  style: TextStyle
  node: Node
  parent?: Box
  /** How high its text is in a box so wide. */
  heightIn?: (width: number) => number
}

/** The room that a text has within its padding. */
function roomIn({ node }: Box) {
  const { width, height } = node.getComputedLayout()
  const padding = (...edges: Edge[]) => edges.reduce((sum, edge) => sum + node.getComputedPadding(edge), 0)
  return { width: width - padding(Edge.Left, Edge.Right), height: height - padding(Edge.Top, Edge.Bottom) }
}

const topOf = ({ node, parent }: Box): number => node.getComputedTop() + (parent ? topOf(parent) : 0)

/** Yields a function that places what is drawn as phones do, by their own engine. */
export async function loadLayout() {
  const yoga = await loadYoga()
  const config = yoga.Config.create()
  config.setErrata(Errata.All) // as React Native does
  config.setPointScaleFactor(phone.scale)

  return function layOut(drawn: Element) {
    const texts: { text: string; width: number; bottom: number; isCut?: boolean; lacksLine?: boolean }[] = []
    const boxes: Box[] = []

    function build(element: Element, parent?: Box) {
      const node = yoga.Node.create(config)
      const style = styleOf(element, parent?.element)
      const box: Box = { element, style, node, parent }
      boxes.push(box)
      dress(yoga, node, style, parent?.style)
      if (isText(element)) {
        const { numberOfLines } = element.props
        box.heightIn = fill(node, textOf(element), { ...style, fontSize: sizeOf(element), numberOfLines })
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
      if (box.heightIn) {
        const { type, props } = box.element
        const text = textOf(box.element)
        const isCut = props.numberOfLines === 1 && widthOf(text, sizeOf(box.element)) > width + 1
        const room = roomIn(box)
        // An iPhone draws only the lines that fit.
        const lacksLine = type === 'Text' && box.heightIn(room.width + 0.02) > room.height + 1e-6
        texts.push({ text, width, bottom: Math.round(topOf(box) + height), isCut, lacksLine })
      }
      return { tell: box.element.props.onLayout, event: { nativeEvent: { layout: { x, y, width, height } } } }
    })
    root.freeRecursive()
    /** Tells everything that waits for its size how large it has become. */
    const tellSizes = () => events.forEach(({ tell, event }) => tell?.(event as LayoutChangeEvent))
    return { texts, tellSizes }
  }
}
