import type { ReactNode } from 'react'
import type { AppNavigation } from './context'

/**
 * Every route with the params that its screen takes, `undefined` for none. Each page group adds its own in its
 * routes.ts, so that whoever opens a screen is held to them and this layer still knows no page.
 */
export interface Routes {}

declare const twin: unique symbol

/** For a route with a second screen, which excavator accounts see in its place. */
export type Twinned = {
  /** Shows them the standard screen all the same. */
  screen?: 'standard'
  [twin]?: never
}

type HasTwin<Params> = typeof twin extends keyof Params ? true : false

/** The second screens also have names of their own, which open them for every account. */
type Twins = {
  [Name in keyof Routes as HasTwin<Routes[Name]> extends true ? `${Name}@excavator` : never]: Routes[Name]
}

export type RouteName = keyof Routes | keyof Twins
export type ParamsOf<Name extends RouteName> = (Routes & Twins)[Name]

/** What follows a route's name: nothing has to, where the screen needs no params. */
export type Given<Name extends RouteName> =
  undefined extends ParamsOf<Name>
    ? [params?: undefined]
    : Record<never, never> extends ParamsOf<Name>
      ? [params?: ParamsOf<Name>]
      : [params: ParamsOf<Name>]

/** A route with its params, for tables that say where their rows lead. */
export type RouteTarget = { [Name in RouteName]: [name: Name, ...params: Given<Name>] }[RouteName]

/** What the navigator understands of a screen; its own types stand above this layer. */
export type ScreenOptions = {
  gestureEnabled?: boolean
  animation?: 'default' | 'fade' | 'none' | 'slide_from_right' | 'slide_from_bottom'
  presentation?: 'card' | 'transparentModal'
  animationTypeForReplace?: 'push' | 'pop'
}

/** Links may leave out any of the params, so none is sure. */
export type RouteOf<Params> = { key: string; name: string; params?: Partial<Params> }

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

/** Whose screens are shown: an excavator merchant's, or the standard ones. */
export type ScreenKind = 'standard' | 'excavator'

type PropsFor<Params> = { navigation: ScreenNavigation; route: RouteOf<Params>; kind?: ScreenKind }

/** What a screen gets: `ScreenProps<'/customer/detail'>`, or plain `ScreenProps` when it reads no params. */
export type ScreenProps<Name extends RouteName = never> = PropsFor<
  [Name] extends [never] ? object : ParamsOf<Name>
>

/** Loads a screen's file when the screen is first shown. */
export type ScreenLoader<Props = never> = () => Promise<{ default: (props: Props) => ReactNode }>

export type RouteEntry<Params = never> = {
  /** What the screen's bar says, also before its file has come, unless the screen itself names another title. */
  title?: string
  component: ScreenLoader<PropsFor<Params>>
  /** What an excavator account sees instead: another screen or, with `true`, the same one with another `kind`. */
  excavator?: ScreenLoader<PropsFor<Params>> | true
  options?: ScreenOptions | ((screen: { route: RouteOf<object> }) => ScreenOptions)
}

/** The screens of a page group: exactly those that it declares, with a second one where it says so. */
export type RouteTable<Declared> = {
  [Name in keyof Declared]: RouteEntry<Declared[Name]> &
    (HasTwin<Declared[Name]> extends true ? { excavator: unknown } : { excavator?: undefined })
}
