import { NavigationContext, NavigationRouteContext } from '@react-navigation/native'
import { use, useEffect, useEffectEvent, useImperativeHandle, useLayoutEffect, useRef, useState } from 'react'
import type { ReactNode, Ref } from 'react'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { keyboardTop } from '@/kit/typing/RoomForKeyboard'
import { measureAnchor } from './anchor'
import type { Rect, ViewRef } from './anchor'
import { closeLayer, openLayer, refreshLayer } from './layers'
import type { LayerOptions } from './layers'

export type ShowOptions = Partial<Omit<LayerOptions, 'owner'>>
export type ModalHandle = { show: (options?: ShowOptions) => void; hide: () => void }

export type ModalProps = Partial<Omit<LayerOptions, 'owner' | 'render'>> & {
  ref?: Ref<ModalHandle>
  children?: ReactNode
  /** Opens right at this view, from its left edge and no wider. */
  anchorRef?: ViewRef
  /** Measures the anchor from this view's corner in place of the screen's. */
  relativeRef?: ViewRef
  anchorLayout?: Rect
  /** Opens and closes the dialog, for owners who don't call `show` and `hide`. */
  visible?: boolean
  /** Opens also while another screen, such as a scanner, covers the one that the dialog belongs to. */
  overOthers?: boolean
}

/** Right under the anchor. Suggestions stand over it where the keyboard leaves them less room below. */
function besideAnchor(anchor?: Rect, keepsFocus?: boolean): StylePart {
  if (!anchor?.y) return undefined
  const { x, y, width, height } = anchor
  const place = { left: x, maxWidth: width }
  return keepsFocus && keyboardTop() - y - height < y
    ? { ...place, maxHeight: y, justifyContent: 'flex-end' }
    : { ...place, top: y + height, justifyContent: 'flex-start' }
}

/** Draws nothing where it stands: `show` opens its children in a layer, where they stay up to date. */
export function ModalElement(props: ModalProps) {
  const { ref, children, anchorRef, relativeRef, anchorLayout, visible, overOthers, style, ...options } =
    props
  const navigation = use(NavigationContext)
  const route = use(NavigationRouteContext)
  const isStillFocused = useIsStillFocused()
  const [owner] = useState(() => ({}))
  const opened = useRef<{ anchor?: Rect; options?: ShowOptions }>({})
  const lastCall = useRef(0)

  const describe = (): LayerOptions => ({
    // The layer is drawn outside of the screen, its content still belongs to it.
    render: () => (
      <NavigationContext value={navigation}>
        <NavigationRouteContext value={route}>{children}</NavigationRouteContext>
      </NavigationContext>
    ),
    ...options,
    style: css(besideAnchor(opened.current.anchor, options.keepsFocus), style),
    ...opened.current.options,
    owner,
  })
  const newest = useRef(describe)
  useLayoutEffect(() => {
    newest.current = describe
    // What is being closed moves out with what it has shown.
    if (visible !== false) refreshLayer(owner, describe)
  })

  const open = (anchor?: Rect, showOptions?: ShowOptions) => {
    opened.current = { anchor, options: showOptions }
    const layer = newest.current()
    if (overOthers || layer.life === 'app' || isStillFocused()) return openLayer(layer)
    // The user has gone to another screen meanwhile: a layer that lives with its screen opens when he comes back.
    if (layer.life !== 'screen') return
    const call = lastCall.current
    const end = navigation?.addListener('focus', () => {
      end?.()
      if (call === lastCall.current) open(anchor, showOptions)
    })
  }
  const show = (showOptions?: ShowOptions) => {
    const call = ++lastCall.current
    if (anchorLayout || !anchorRef?.current) return open(anchorLayout, showOptions)
    measureAnchor(anchorRef.current, relativeRef?.current, (anchor) => {
      // Hidden or gone while the platform was measuring: it must not open any more.
      if (call === lastCall.current) open(anchor, showOptions)
    })
  }
  const hide = () => {
    lastCall.current++
    closeLayer(owner)
  }
  useImperativeHandle(ref, () => ({ show, hide }))

  const follow = useEffectEvent((isVisible: boolean) => (isVisible ? show() : hide()))
  useEffect(() => {
    if (visible !== undefined) follow(visible)
  }, [visible])
  useEffect(() => () => follow(false), [])

  return null
}
