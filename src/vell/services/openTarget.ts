import { context, type AppNavigation } from './context'
import { isClosedMerchant } from './isClosedMerchant'
import { recordIn } from './recordIn'
import { store } from './store'

/** Only the app's own code can hand over a function. Anything else in its place would be called all the same. */
const isCallback = (name: string) => /^on[A-Z]|^(callback|request|formatAmount)$/.test(name)

/** Params come as a record, at times as its JSON; whatever else comes counts as none. */
const readParams = (params: unknown) =>
  Object.fromEntries(Object.entries(recordIn(params)).filter(([name]) => !isCallback(name)))

const foreign = new WeakSet<object>()

/** Whether a screen's params came through the door below, so that they may be of any kind. */
export const isForeign = (params: object | undefined) => params !== undefined && foreign.has(params)

/** A screen as the server, a message, a link or a web page names it. */
type Target = { pageName?: string | null; params?: unknown }

type Way = 'navigate' | 'push' | 'replace'

type Options = {
  way?: Way
  /** Handed to the screen as well; the target's own win. */
  params?: object
  /** Of the screen that the name came to; without one the top of the stack moves. */
  navigation?: Pick<AppNavigation, Way>
}

/** The home that the account has lies behind the start-up screen. */
const placeOf = (name: string) => (name === '/' ? '/init-screen' : name)

/**
 * The door for screens that are not named in this app's own code. False: there is no name, or this version of the
 * app has no such screen.
 */
export async function openTarget(target: Target | null | undefined, options: Options = {}) {
  const { navigation: top } = await context()
  const { way = 'navigate', params, navigation = top } = options
  const name = placeOf(target?.pageName ?? '')
  const known = top.getState()?.routeNames
  if (!name || known?.includes(name) === false || isClosedMerchant(store.state)) return false
  const open = navigation[way] as (name: string, ...params: unknown[]) => void
  const read = readParams(target?.params)
  const all = { ...params, ...read }
  if (Object.keys(read).length) foreign.add(all)
  open(name, all)
  return true
}
