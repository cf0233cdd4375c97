import { context, type AppNavigation } from '../../context'
import { isRecord } from '../../isRecord'
import { openTarget } from '../../openTarget'
import { sleep } from '../../sleep'
import { ROUTE_TYPE, WEB_VIEW_PAGE_NAME } from '../messages'
import { routeMap } from '../routeMap'
import { navigationOf, withData, type Handler, type Host } from './types'

type Target = { routeType: string; uri: string; webview: string; enableNavigate: boolean }

/** Screens that were closed by the web page in them. */
const closed = new WeakSet<AppNavigation>()

/**
 * A screen closes so many ms after its page has asked for it. Pages often send an event right behind that, and nothing
 * arrives from a page whose screen is gone.
 */
const LAST_WORDS = 50
let leaving: Promise<unknown> | undefined

async function leave({ navigation }: Host, close: () => Promise<unknown>) {
  const openRoutes = () => navigation?.getState()?.routes.map(({ key }) => key) ?? []
  const left = sleep(LAST_WORDS).then(async () => {
    const before = openRoutes()
    await close()
    // "Back" may name a page that isn't open, or open a screen in place of closing one: then this screen is still there.
    const after = openRoutes()
    if (navigation && before.some((key) => !after.includes(key))) closed.add(navigation)
  })
  leaving = left.catch(() => undefined)
  await left
}

/** Opens what the page names: another web page, or a screen of the app. */
const opening = (wayOf: (isNavigating: boolean) => 'push' | 'navigate' | 'replace') =>
  withData<Target>(async ({ routeType = ROUTE_TYPE.H5, uri, webview, enableNavigate, ...others }, host) => {
    const isNative = routeType === ROUTE_TYPE.NATIVE
    if (!isNative && routeType !== ROUTE_TYPE.H5) return
    const way = wayOf(isNative && enableNavigate === true)
    await leaving
    const target = isNative
      ? { pageName: uri, params: others }
      : { pageName: webview ?? WEB_VIEW_PAGE_NAME, params: { uri, ...others } }
    const { navigation } = host
    if (way === 'replace') return leave(host, () => openTarget(target, { way, navigation }))
    // A page may close its screen and then open another one. A closed screen's own navigation does nothing any more.
    const isClosed = navigation && closed.has(navigation)
    await openTarget(target, { way, navigation: isClosed ? undefined : navigation })
  })

/**
 * Closes the screen with the page `path` and all that was opened from it. A screen that a message or a link has opened over
 * these (`covers`) stays. But if the page that asks for this lies up there itself (`isAskedOnTop`), only what that message or
 * link has opened closes, and the user is back at what he was doing.
 */
async function closeBackTo(path: string, isAskedOnTop = false) {
  const { navigation } = await context()
  const count = routeMap.getBackCount(path, navigation)
  if (!count) return
  const routes = navigation.getState()?.routes ?? []
  const first = routes.length - count
  const over = routes.findIndex(({ covers }, index) => covers && index > first)
  if (over < 0) navigation.pop(count)
  else if (isAskedOnTop) navigation.pop(routes.length - routes.findLastIndex(({ covers }) => covers))
  else navigation.reset({ routes: [...routes.slice(0, first), ...routes.slice(over)] })
}

export const navigationHandlers = {
  push: opening((isNavigating) => (isNavigating ? 'navigate' : 'push')),
  replace: opening(() => 'replace'),

  /** By a number of screens, to the screen below a page, or to a screen of the app. */
  async back(data, host) {
    const { delta = 1, routeType = ROUTE_TYPE.H5, ...others } = isRecord(data) ? data : {}
    if (typeof delta === 'number' ? delta <= 0 : typeof delta !== 'string') return
    await leave(host, async () => {
      const navigation = await navigationOf(host)
      if (typeof delta === 'number') navigation.pop(delta)
      else if (routeType === ROUTE_TYPE.H5) await closeBackTo(String(delta), host.navigation?.isFocused?.())
      else if (routeType === ROUTE_TYPE.NATIVE) {
        await openTarget({ pageName: String(delta), params: others }, { navigation })
      }
    })
  },

  getRouteParams: (_, { routeParams, answer }) => answer(routeParams),
  getPathData: (data, { answer }) => answer(data),
} satisfies Record<string, Handler>
