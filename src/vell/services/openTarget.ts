import { contentOf } from './contentOf'
import { context, type AppNavigation } from './context'
import { isClosedMerchant } from './isClosedMerchant'
import { webPages } from './linkRules'
import { recordIn } from './recordIn'
import { store } from './store'
import { tellOfChanges } from './tellOfChanges'
import type { UpgradeRecord } from './upgradeOffers'

/** Params that a screen calls as functions. What comes from outside is none, and calling it would fail. */
const isCallback = (name: string) => /^on[A-Z]|^(callback|request|formatAmount)$/.test(name)

/** Params come as a record, at times as its JSON; whatever else comes counts as none. Web pages get all of them. */
const readParams = (screen: string, params: unknown) =>
  Object.fromEntries(
    Object.entries(recordIn(params)).filter(([name]) => webPages.includes(screen) || !isCallback(name)),
  )

const foreign = new WeakSet<object>()

/** Whether a screen's params came through `openTarget`, so that they may be of any kind. */
export const isForeign = (params: object | undefined) => params !== undefined && foreign.has(params)

const covers = new WeakSet<object>()

/** Keeps a screen that opens by itself, such as an offered update, on top of whatever a form beneath it opens. */
export function asCover<Params extends object>(params: Params) {
  covers.add(params)
  return params
}

/** Whether a screen with these params comes from outside: it leaves alone what the user is doing. */
export const isCover = (params: object | undefined) => params !== undefined && covers.has(params)

/** A screen as the server, a message, a link or a web page names it. */
type Target = { pageName?: string | null; params?: unknown }

type Screen = { name: string; params?: object }
type Move = 'navigate' | 'push' | 'replace'

type Options = {
  /** "cover" is for what comes from outside: it takes no open screen away, where the user may be writing. */
  way?: Move | 'cover'
  /** Handed to the screen as well; the target's own params win over them. */
  params?: object
  /** Of the screen that received the target's name; without it the top of the stack moves. */
  navigation?: Pick<AppNavigation, Move>
}

/** The start-up screen, which leads on to the home that the account has. */
const HOME = '/init-screen'

/** Tells one record's screen from another's by the texts and numbers in its params. */
export const recordOf = (params?: object) =>
  JSON.stringify(
    Object.entries(params ?? {}).flatMap(([name, value]) =>
      /string|number/.test(typeof value) ? [[name, String(value)]] : [],
    ),
  )

/** Only its own buttons lead out of a forced update. */
const isForcedUpdate = (shown?: Screen) =>
  shown?.name === '/app-upgrade-manager' && (shown.params as UpgradeRecord)?.upgradeStrategy !== 'OPTIONAL'

function moveFor(way: Move | 'cover', { name, params }: Screen, shown?: Screen): Move {
  if (name === HOME) return 'navigate' // there is only one
  if (way !== 'cover' && way !== 'push') return way
  // A double tap, or a second message, asks for the screen that is open already.
  return shown?.name === name && contentOf(shown.params) === contentOf(params) ? 'navigate' : 'push'
}

/**
 * The door for screens that are not named in this app's own code. False: there is no name, this version of the app has
 * no such screen, or the user is held where he is.
 */
export async function openTarget(target: Target | null | undefined, options: Options = {}) {
  const { navigation: top } = await context()
  const { way = 'navigate', params, navigation = top } = options
  const name = target?.pageName === '/' ? HOME : target?.pageName
  const { routeNames, routes } = top.getState() ?? {}
  const shown = routes?.at(-1)
  if (!name || routeNames?.includes(name) === false) return false
  if (isClosedMerchant(store.state) || isForcedUpdate(shown)) return false
  const read = readParams(name, target?.params)
  const all = { ...params, ...read }
  if (Object.keys(read).length) foreign.add(all)
  const move = moveFor(way, { name, params: all }, shown)
  if (way === 'cover' && (move === 'push' || name === HOME)) covers.add(all)
  const open = navigation[move] as (name: string, ...params: unknown[]) => void
  open(name, all)
  if (way === 'cover') tellOfChanges()
  return true
}
