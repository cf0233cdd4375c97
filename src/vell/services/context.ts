import type { Given, ParamsOf, RouteName, ScreenNavigation } from './routes'
import { store } from './store'

export type OpenRoute = {
  key: string
  name: string
  params?: object
  state?: unknown
  /** Opened by a link or a message, over what the user was doing: nothing in it changes or closes the screens beneath. */
  covers?: boolean
}

export type NewRoute = {
  [Name in RouteName]: { name: Name; params?: ParamsOf<Name>; covers?: boolean }
}[RouteName]

type Open = <Name extends RouteName>(name: Name, ...params: Given<Name>) => void

/** Moves that act on the top of the stack, whoever calls them. */
export type AppNavigation = {
  navigate: Open
  push: Open
  replace: Open
  reset(state: { index?: number; routes: (OpenRoute | NewRoute)[] }): void
  goBack(): void
  pop(count?: number): void
  canGoBack(): boolean
  getState(): { index: number; routes: OpenRoute[]; routeNames?: string[] } | undefined
}

const shared: { navigation?: AppNavigation } = {}

export function provideNavigation(navigation: AppNavigation) {
  shared.navigation = navigation
}

/** Store and navigation for code outside screens. */
export async function context() {
  if (!shared.navigation) throw new Error('The navigation is not there yet')
  return { store, navigation: shared.navigation }
}

/** How many of the open screens were opened by links and messages. */
export const countCovers = () =>
  shared.navigation?.getState()?.routes.filter(({ covers }) => covers).length ?? 0

/** Opens a screen from code that has no navigation of its own; one of that name that is open already comes back. */
export const navigate = async <Name extends RouteName>(name: Name, ...params: Given<Name>) =>
  (await context()).navigation.navigate(name, ...params)

/**
 * Leads from a form that has been sent to a record or a list: back to that screen if it is open, else on to a new one.
 * The form closes, and so do the screens that led to it: `screens` counts them all.
 */
export function leadOn<Name extends RouteName>(
  navigation: AppNavigation,
  screens: number,
  name: Name,
  ...params: Given<Name>
) {
  navigation.navigate(name, ...params)
  navigation.pop(screens)
}

/**
 * Opens a screen and closes the others except the home. Where a link or a message had opened a screen over the user's
 * own, those beneath it stay too.
 */
export function beginAnew(navigation: ScreenNavigation, next: NewRoute) {
  // The user has gone on to another screen: only this one closes.
  if (!navigation.isFocused()) return navigation.goBack()
  const routes = navigation.getState()?.routes ?? []
  const covering = routes.findLastIndex(({ covers }) => covers)
  const kept = routes.slice(0, Math.max(1, covering))
  navigation.reset({ index: kept.length, routes: [...kept, { ...next, covers: covering > 0 }] })
}

/** Opens one more screen, also when one of that name is open. */
export const push = async <Name extends RouteName>(name: Name, ...params: Given<Name>) =>
  (await context()).navigation.push(name, ...params)
