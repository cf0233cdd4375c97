import type { AppNavigation } from '../context'

/** Which screen shows which page, for pages that close everything back to another one. */
const screens = new Map<string, string>()

export const routeMap = {
  addRoute: (path: string, routeKey: string) => void screens.set(path, routeKey),

  /** How many screens to close so that the one with this page closes too; 0 when it is not open. */
  getBackCount(path: string, navigation: AppNavigation) {
    const routeKey = screens.get(path)
    const routes = navigation.getState()?.routes ?? []
    const index = routes.findIndex(({ key }) => key !== undefined && key === routeKey)
    return index < 0 ? 0 : routes.length - index
  },
}
