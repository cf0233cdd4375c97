import type { Given, ParamsOf, RouteName } from './routes'
import { store } from './store'

/** A screen of the stack, which may also be one that lies in a navigator of its own. */
export type OpenRoute = { key: string; name: string; params?: object; state?: unknown }

/** A screen that is to open. */
export type NewRoute = { [Name in RouteName]: { name: Name; params?: ParamsOf<Name> } }[RouteName]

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

/** Opens a screen from code that has no navigation of its own; one of that name that is open already comes back. */
export const navigate = async <Name extends RouteName>(name: Name, ...params: Given<Name>) =>
  (await context()).navigation.navigate(name, ...params)

/** Opens one more screen, also when one of that name is open. */
export const push = async <Name extends RouteName>(name: Name, ...params: Given<Name>) =>
  (await context()).navigation.push(name, ...params)
