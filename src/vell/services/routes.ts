import type { ComponentType } from 'react'
import type { AppNavigation } from './context'

/** What the navigator understands of a screen; its own types stand above this layer. */
export type ScreenOptions = {
  gestureEnabled?: boolean
  animation?: 'default' | 'fade' | 'none' | 'slide_from_right' | 'slide_from_bottom'
  presentation?: 'card' | 'transparentModal'
  animationTypeForReplace?: 'push' | 'pop'
}

export type RouteOf<Params> = { key: string; name: string; params?: Params }

/** A screen's own handle: `goBack` takes away this screen, also from under newer ones. */
export type ScreenNavigation = AppNavigation & {
  isFocused(): boolean
  setOptions(options: ScreenOptions): void
  addListener(event: 'focus' | 'blur', listener: () => void): () => void
  addListener(
    event: 'beforeRemove',
    listener: (event: { preventDefault(): void; data: { action: { type: string } } }) => void,
  ): () => void
}

/** What every screen gets. Links may leave out any of the params, so none is sure. */
export type ScreenProps<Params extends object = object> = {
  navigation: ScreenNavigation
  route: RouteOf<Partial<Params>>
}

/** Loads a screen's file when the screen is first shown. */
export type ScreenLoader = () => Promise<{ default: ComponentType<never> }>

export type RouteChild = {
  name: string
  component: ScreenLoader
  /** What an excavator account sees in its place. */
  excavator?: ScreenLoader
  options?: ScreenOptions | ((screen: { route: RouteOf<object> }) => ScreenOptions)
}

export type RouteGroup = { name?: string; children: RouteChild[] }

/** The name that a screen is opened by. */
export const routeName = (group: string | undefined, child: string) =>
  ['', group ?? '', child]
    .join('/')
    .replace(/^\/+/, '/')
    .replace(/([a-z])\/+$/, '$1')
