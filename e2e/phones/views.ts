// What React Native makes of the views that the app draws.
import type { Platform } from './native'

export type View = {
  tag: number
  kind: string
  props: Record<string, unknown>
  /** React's own mark of it. */
  handle: object
  children: View[]
}

export const isField = ({ kind }: View) => kind.includes('TextInput')

export const textIn = ({ kind, props, children }: View): string =>
  kind === 'RCTRawText' ? String(props.text) : children.map(textIn).join('')

export const isForNumbers = ({ props }: View) => /pad$|numeric/.test(String(props.keyboardType))

/** What can be read in a text or a field. */
export const textOf = (view: View) =>
  isField(view) ? String(view.props.text || view.props.placeholder || '') : textIn(view)

/** Where Android looks for a field that can have the focus: not in screens beneath the top one, which are taken out. */
export const firstField = (views: View[]): View | undefined => {
  for (const view of views) {
    const { display, activityState, editable } = view.props
    if (display === 'none' || activityState === 0) continue
    if (isField(view) && editable !== false) return view
    const field = firstField(view.kind === 'RNSScreenStack' ? view.children.slice(-1) : view.children)
    if (field) return field
  }
  return undefined
}

/** The way to a view from the outermost one on; empty when it isn't there. */
export function pathTo(tag: number, views: View[]): View[] {
  for (const view of views) {
    if (view.tag === tag) return [view]
    const path = pathTo(tag, view.children)
    if (path.length) return [view, ...path]
  }
  return []
}

type Move = Record<string, number | string>
const isMoved = (transform: unknown) =>
  (Array.isArray(transform) ? (transform as Move[]) : []).some((move) =>
    Object.entries(move).some(([name, by]) => parseFloat(String(by)) !== (name.startsWith('scale') ? 1 : 0)),
  )

/** Whether a view is the native parent of what lies in it (`ViewShadowNode.cpp`). All others hand that on to theirs. */
export const isParent = ({ kind, props }: View) =>
  kind !== 'RCTView' ||
  props.collapsable === false ||
  /^(none|box-only)$/.test(String(props.pointerEvents)) ||
  Boolean(props.nativeID || props.accessible || props.elevation || props.shadowColor) ||
  Boolean(props.accessibilityElementsHidden || props.accessibilityViewIsModal) ||
  (props.importantForAccessibility ?? 'auto') !== 'auto' ||
  (props.opacity ?? 1) !== 1 ||
  isMoved(props.transform) ||
  (props.zIndex != null && props.position !== 'static') ||
  props.display === 'none' ||
  (props.overflow ?? 'visible') !== 'visible' ||
  Object.keys(props).some((name) => props[name] && /^on(Click|Pointer|Touch|\w*Responder)/.test(name))

/** Whether a view exists on the phone at all: others only place what lies in them. */
export const isNative = (view: View) =>
  isParent(view) ||
  Object.keys(view.props).some(
    (name) => view.props[name] && /^(backgroundColor|border.*Width|testID|boxShadow|focusable)$/.test(name),
  )

/** What lies natively in a view, the topmost last. */
const layersIn = (view: View): View[] =>
  view.children
    .flatMap((child) => (isParent(child) ? [child] : [child, ...layersIn(child)]))
    .sort((one, other) => Number(one.props.zIndex ?? 0) - Number(other.props.zIndex ?? 0))

const isOff = ({ props }: View) =>
  props.editable === false ||
  (props.accessibilityState as { disabled?: boolean } | undefined)?.disabled === true

/**
 * Which view gets a touch (`TouchTargetHelper.kt`, `RCTViewComponentView.mm`). Android switches off what is disabled: it
 * takes none, only what lies in it does.
 */
export function touched(view: View, platform: Platform, isAt: (view: View) => boolean): View | undefined {
  const { display, overflow, opacity } = view.props
  // iPhones draw toasts in a window of their own, which takes no touches itself.
  const pointerEvents = view.kind === 'RNSFullWindowOverlay' ? 'box-none' : view.props.pointerEvents
  const isClear = platform === 'ios' && Number(opacity ?? 1) < 0.01
  if (pointerEvents === 'none' || display === 'none' || isClear) return undefined
  const isHit = isAt(view)
  const isOpen = isHit || (overflow ?? 'visible') === 'visible'
  if (pointerEvents !== 'box-only' && isOpen && isParent(view)) {
    for (const layer of layersIn(view).reverse()) {
      const target = touched(layer, platform, isAt)
      if (target) return target
    }
  }
  const takes = isNative(view) && pointerEvents !== 'box-none' && !(platform === 'android' && isOff(view))
  return isHit && takes ? view : undefined
}
