import type { ReactNode } from 'react'
import { Keyboard } from 'react-native'
import { create } from 'zustand'
import { css } from '@/kit/css'
import type { StylePart } from '@/kit/css'
import { wantsLessMotion } from '@/kit/motion/lessMotion'
import { noteChange } from '@/kit/touch/strayPress'
import { isBrowser } from '@/phone/platform'

export const modalEvents = { EVENT_SHOW: 'show:modal', EVENT_HIDE: 'hide:modal' } as const

/**
 * How long a layer lives: until the route changes, as long as its screen (out of sight while another screen
 * covers that one), or until it is closed.
 */
export type LayerLife = 'route' | 'screen' | 'app'

export type LayerOptions = {
  render: () => ReactNode
  /** `top`, `right`, `bottom`, `left` keep that edge free; the rest places the content or colours the backdrop. */
  style?: StylePart
  /** The content slides in by itself, and stays opaque: only the ground behind it fades. */
  slides?: boolean
  /** A tap beside the content does not close it. */
  persistent?: boolean
  onShow?: () => void
  onHide?: () => void
  /** Whose layer it is: a second `openLayer` with the same owner brings new content, without a new entrance. */
  owner?: object
  life?: LayerLife
  /** Escape and the phone's back key: without it they close what is not persistent. */
  onEscape?: () => void
  /** Enter, outside of buttons and inputs. */
  onEnter?: () => void
  /** What a screen reader calls it. */
  label?: string
  /** Keyboard and screen reader stay where they are, as for suggestions under an input. */
  keepsFocus?: boolean
}

type OpenRoute = { key?: string; params?: object; state?: RouteState }
type RouteState = { index?: number; routes: readonly OpenRoute[] }

declare module '@/services/appEvents' {
  interface AppEvents {
    'show:modal': LayerOptions
    'hide:modal': void
  }
}

export type Layer = Omit<LayerOptions, 'render' | 'onShow' | 'owner'> & {
  id: number
  owner: object
  content: ReactNode
  /** The routes that were open, from the stack's down to the innermost tab's. */
  path: OpenRoute[]
}

/** The part of the navigation container's handle that tells where the user is. */
export type RouteSource = {
  isReady(): boolean
  getRootState(): RouteState | undefined
  addListener(event: 'state', listener: () => void): () => void
}

/** Closed layers stay among the leaving ones as long as their pictures move out. */
type Layers = { layers: Layer[]; leaving: Layer[]; path: OpenRoute[] }
export const useLayers = create<Layers>()(() => ({ layers: [], leaving: [], path: [] }))

let source: RouteSource | undefined

function currentPath() {
  const path: OpenRoute[] = []
  let state = source?.isReady() ? source.getRootState() : undefined
  while (state) {
    const route = state.routes[state.index ?? state.routes.length - 1]
    if (route) path.push(route)
    state = route?.state
  }
  return path
}

// A navigator that has just mounted adds its first tab to the path: the user has gone nowhere.
const isWithin = (path: OpenRoute[], current: OpenRoute[]) =>
  path.every(({ key }, level) => current[level]?.key === key)
const isUnchanged = (path: OpenRoute[], current: OpenRoute[]) =>
  isWithin(path, current) && path.every(({ params }, level) => current[level]?.params === params)

const isOpen = ([screen]: OpenRoute[]) =>
  !screen?.key || !!source?.getRootState()?.routes.some(({ key }) => key === screen.key)

/** Remembers the screen that the user is on; the answer tells whether it is still open, maybe under newer ones. */
export function watchScreen() {
  const path = currentPath()
  return () => isOpen(path)
}

export const isInSight = ({ life, path }: Layer, current: OpenRoute[]) =>
  life !== 'screen' || isWithin(path, current)

/** Takes the screen for itself; a panel that keeps an edge of the screen free, or the keyboard in its input, does not. */
export function isModal({ keepsFocus, style }: Layer) {
  const { top, bottom } = css(style)
  return !keepsFocus && !top && !bottom
}

/** Beside a panel that leaves the top of the screen free, what stands there goes on taking presses. */
function noteMove({ keepsFocus, style }: Pick<LayerOptions, 'keepsFocus' | 'style'>) {
  const { top } = css(style)
  if (keepsFocus) return // suggestions tell what they cover by themselves
  if (typeof top !== 'number') return noteChange()
  noteChange(() => ({ left: -Infinity, right: Infinity, top, bottom: Infinity }))
}

/** Neither takes the keyboard nor can be closed: touches and the back key go to what lies beneath. */
export const isOnlyNote = ({ keepsFocus, persistent }: Layer) => Boolean(keepsFocus && persistent)

/** Whether a dialog keeps the user from the screens. */
export const isCovered = ({ layers, path } = useLayers.getState()) =>
  layers.some((layer) => isInSight(layer, path) && isModal(layer))
export const useIsCovered = () => useLayers(isCovered)

let lastId = 0

const find = (owner: object) => useLayers.getState().layers.find((layer) => layer.owner === owner)

const replace = (old: Layer, layer: Layer) =>
  useLayers.setState(({ layers }) => ({ layers: layers.map((other) => (other === old ? layer : other)) }))

export function openLayer({ render, onShow, owner = {}, ...options }: LayerOptions) {
  const open = find(owner)
  const path = currentPath()
  const layer = { ...options, id: open?.id ?? ++lastId, owner, path, content: render() }
  if (open) replace(open, layer)
  else {
    // On phones a pressed button leaves the keyboard open: it would take half of the sheet's room, and the first Back.
    if (options.slides && !isBrowser) Keyboard.dismiss()
    noteMove(options)
    useLayers.setState(({ layers, leaving }) => ({
      path,
      layers: [...layers, layer],
      leaving: leaving.filter((closed) => closed.owner !== owner),
    }))
  }
  onShow?.()
}

/** Brings new content into an open layer; does nothing when it is closed. */
export function refreshLayer(owner: object, describe: () => LayerOptions) {
  const open = find(owner)
  if (!open) return
  const { render, onShow: _, ...options } = describe()
  replace(open, { ...open, ...options, owner, content: render() })
}

/** Without an owner it closes the top layer in sight. Tells whether there was one to close. */
export function closeLayer(owner?: object) {
  const { layers, leaving, path } = useLayers.getState()
  const layer = owner ? find(owner) : layers.filter((open) => isInSight(open, path)).at(-1)
  if (!layer) return false
  noteMove(layer)
  const moves = isInSight(layer, path) && !wantsLessMotion()
  useLayers.setState({
    layers: layers.filter((open) => open !== layer),
    leaving: moves ? [...leaving, layer] : leaving,
  })
  layer.onHide?.()
  return true
}

export const forgetLayer = (layer: Layer) =>
  useLayers.setState(({ leaving }) => ({ leaving: leaving.filter((closed) => closed !== layer) }))

/** Closes what the user leaves behind. A layer opened after the move, but before it is drawn, stays. */
export function followRoutes(navigation: RouteSource) {
  source = navigation
  return navigation.addListener('state', () => {
    const path = currentPath()
    useLayers.setState({ path })
    for (const { life = 'route', owner, path: openedAt } of [...useLayers.getState().layers].reverse()) {
      const stays = { route: isUnchanged(openedAt, path), screen: isOpen(openedAt), app: true }
      if (!stays[life]) closeLayer(owner)
    }
  })
}
