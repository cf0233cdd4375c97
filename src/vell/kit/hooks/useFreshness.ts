import { NavigationContext } from '@react-navigation/native'
import type { Query } from '@tanstack/react-query'
import { createContext, use, useSyncExternalStore } from 'react'
import { Loading } from '@/services/overlays'
import { askingAgain } from './askAgain'
import { queries } from './queries'

/**
 * Whether what stands on the screen can be acted on: "renewing" while it loads anew after the user has changed
 * something, "stale" when it could not.
 */
export type Freshness = 'fresh' | 'renewing' | 'stale'

/** Of the rows around: they load by themselves, apart from the screen's record. */
export const RowsFreshness = createContext<{ freshness: Freshness; reload: () => unknown } | undefined>(
  undefined,
)

/** What a screen has loaded says so itself, by its `meta`. An old answer that nobody has changed since is good enough. */
function freshnessOf({ meta, state }: Query, screen: object): Freshness {
  const isOld = meta?.screen === screen && state.data !== undefined && meta.isBeforeChange?.(state.data)
  if (!isOld) return 'fresh'
  return state.status === 'error' ? 'stale' : state.fetchStatus === 'fetching' ? 'renewing' : 'fresh'
}

const cache = queries.getQueryCache()
const listen = (tell: () => void) => cache.subscribe(tell)

/** For whatever acts on a record in sight: it waits while that is renewed, and offers to load it when that has failed. */
export function useFreshness() {
  const rows = use(RowsFreshness)
  const screen = use(NavigationContext)
  const own = useSyncExternalStore(listen, (): Freshness => {
    if (!screen || rows) return 'fresh'
    const found = new Set(cache.getAll().map((query) => freshnessOf(query, screen)))
    return found.has('stale') ? 'stale' : found.has('renewing') ? 'renewing' : 'fresh'
  })
  const isStale = (query: Query) => screen !== undefined && freshnessOf(query, screen) === 'stale'
  const reload = () => queries.refetchQueries({ predicate: isStale }).finally(Loading.hold())
  return {
    freshness: rows?.freshness ?? own,
    reload: askingAgain(rows?.reload ?? reload),
  }
}
