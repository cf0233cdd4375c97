import { context } from '../../context'
import { isRecord } from '../../isRecord'
import { openTarget } from '../../openTarget'
import { ROUTE_TYPE, WEB_VIEW_PAGE_NAME } from '../messages'
import { routeMap } from '../routeMap'
import { navigationOf, withData, type Handler } from './types'

type Target = { routeType: string; uri: string; webview: string; enableNavigate: boolean }

/** Opens what the page names, a page of the platform or a screen of the app, in the way that suits the caller. */
const opening = (wayOf: (isNavigating: boolean) => 'push' | 'navigate' | 'replace') =>
  withData<Target>(async ({ routeType = ROUTE_TYPE.H5, uri, webview, enableNavigate, ...others }, host) => {
    const { navigation } = host
    if (routeType === ROUTE_TYPE.H5) {
      const target = { pageName: webview ?? WEB_VIEW_PAGE_NAME, params: { uri, ...others } }
      await openTarget(target, { way: wayOf(false), navigation })
    } else if (routeType === ROUTE_TYPE.NATIVE) {
      const way = wayOf(enableNavigate === true)
      await openTarget({ pageName: uri, params: others }, { way, navigation })
    }
  })

async function closeBackTo(path: string) {
  const { navigation } = await context()
  const count = routeMap.getBackCount(path, navigation)
  if (count > 0) navigation.pop(count)
}

export const navigationHandlers = {
  push: opening((isNavigating) => (isNavigating ? 'navigate' : 'push')),
  replace: opening(() => 'replace'),

  /** By a number of screens, to the screen below a page, or to a screen of the app. */
  async back(data, host) {
    const { delta = 1, routeType = ROUTE_TYPE.H5, ...others } = isRecord(data) ? data : {}
    const navigation = await navigationOf(host)
    if (typeof delta === 'number') {
      if (delta > 0) navigation.pop(delta)
    } else if (typeof delta !== 'string') {
      return
    } else if (routeType === ROUTE_TYPE.NATIVE) {
      await openTarget({ pageName: delta, params: others }, { navigation })
    } else if (routeType === ROUTE_TYPE.H5) {
      await closeBackTo(delta)
    }
  },

  getRouteParams: (_, { routeParams, answer }) => answer(routeParams),
  getPathData: (data, { answer }) => answer(data),
} satisfies Record<string, Handler>
