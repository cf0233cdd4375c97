import { store } from './store'

export type Params = object
export type OpenRoute = { key?: string; name: string; params?: Params; state?: unknown }

/** Moves that act on the top of the stack, whoever calls them. */
export type AppNavigation = {
  navigate(name: string, params?: Params): void
  push(name: string, params?: Params): void
  replace(name: string, params?: Params): void
  reset(state: { index?: number; routes: { name: string; params?: Params }[] }): void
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
export const navigate = async (name: string, params?: Params) =>
  (await context()).navigation.navigate(name, params)

/** Opens one more screen, also when one of that name is open. */
export const push = async (name: string, params?: Params) => (await context()).navigation.push(name, params)
