import { useQuery } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useId, useRef } from 'react'
import type { AppEvents } from '@/services/appEvents'
import { contentOf } from '@/services/contentOf'
import { automatically, isAutomatic } from '@/services/events'
import { listOf } from '@/services/listOf'
import { Loading, showFailure } from '@/services/overlays'
import { currentSession } from '@/services/session'
import { useAskedAgain } from '../parts/askAgain'
import type { Phase } from '../parts/ListStatus'
import { askOnce, queries } from './queries'
import type { Load } from './queries'
import { useEvents } from './useEvent'
import { useFocus, useIsInSight, useStays } from './useFocus'

type Options<Query> = {
  /** What `load` gets. When its content changes, the older answer goes and the new one is loaded. */
  query?: Query
  /** Loads only when it is told to. */
  manual?: boolean
  /** Loads each time the screen comes into sight, in place of once. */
  refreshOnWindowFocus?: boolean
  /** The events that tell of changed records: then it loads anew, or once its screen is seen again. */
  reloadOn?: readonly (keyof AppEvents)[]
  /** Shows the loading overlay until the answer is there: for screens without grey bars of their own. */
  isLoading?: boolean
  /**
   * For code tables, whose answer is kept for the next screen that needs it: with 0 that screen shows the answer and
   * asks anew, with Infinity it doesn't ask.
   */
  staleTime?: 0 | typeof Infinity
}

/**
 * What a screen or part shows of the server: loaded when it appears, kept when a later load fails. Of calls that race
 * the latest wins; a failure is toasted to whoever still waits for it.
 */
export function useRequest<Data, Query = void>(
  load: Load<Data, Query>,
  {
    query,
    manual = false,
    refreshOnWindowFocus = false,
    reloadOn,
    isLoading = false,
    staleTime,
  }: Options<Query> = {},
) {
  const own = useId()
  const stays = useStays()
  const isTable = staleTime !== undefined
  const asks = contentOf(query)
  const owner = isTable ? currentSession() : own
  const queryKey = [owner, load.url, asks]
  const latest = useRef<Promise<Data>>(undefined)
  const {
    data: shown,
    isError: isOutdated,
    isFetching,
    refetch,
  } = useQuery(
    {
      queryKey,
      queryFn: async () => {
        latest.current = askOnce(load, query as Query)
        return { data: await latest.current }
      },
      enabled: false, // `start` loads, and tells of failures
      ...(isTable && { gcTime: Infinity }),
    },
    queries,
  )

  /** Loads again and hands result and failure to its caller. */
  const runAsync = async () => {
    void queries.cancelQueries({ queryKey }, { silent: true })
    const settled = refetch()
    const result = latest.current!
    await settled
    return result
  }

  /** Loads again. A failure yields nothing and is toasted, unless the load began by itself and an old answer shows. */
  const refresh = () => {
    const isSilent = isAutomatic() && shown !== undefined
    const result = runAsync()
    const call = latest.current
    // Comes before the caller's own handler, which may close the screen: then nothing would be toasted.
    call?.catch((error: unknown) => {
      if (call === latest.current && !isSilent && stays()) showFailure(error)
    })
    return result.catch(() => undefined)
  }

  const isKnown = staleTime === Infinity && listOf(shown?.data as unknown[] | null | undefined).length > 0
  const start = useEffectEvent(() => {
    if (isKnown) return
    const release = isLoading ? Loading.hold({ delay: 500 }) : undefined
    automatically(() => void refresh().finally(release))
    return () => {
      latest.current = undefined
      release?.()
    }
  })
  const isStale = useRef(false)
  const renew = () => {
    isStale.current = !stays()
    if (!manual && !isStale.current) void refresh()
  }
  useEvents(reloadOn, renew)
  useFocus(() => {
    if ((isStale.current || isOutdated) && !refreshOnWindowFocus) renew()
  })
  useAskedAgain(isOutdated, () => {
    if (!isFetching) runAsync().catch(() => undefined)
  })
  const isInSight = useIsInSight(refreshOnWindowFocus)
  useEffect(() => {
    if (!manual && isInSight) return start()
  }, [manual, isInSight, asks, load.url, owner])

  const isWaiting = isFetching || (!manual && !isOutdated)
  const phase: Phase = shown ? 'idle' : isWaiting ? 'loading' : isOutdated ? 'failed' : 'idle'
  return {
    data: shown?.data,
    setData: (data?: Data) => void queries.setQueryData(queryKey, { data }),
    /** For `EmptyStatus`: "loading" and "failed" only while there is nothing to show, so that no reload flashes. */
    phase,
    /** A load has failed and none has succeeded since: `data` may be stale, and no action should rely on it. */
    isOutdated,
    refresh,
    runAsync,
  }
}
