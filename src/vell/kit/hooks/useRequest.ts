import { NavigationContext } from '@react-navigation/native'
import { useQuery } from '@tanstack/react-query'
import { use, useEffect, useId, useRef } from 'react'
import type { AppEvents } from '@/services/appEvents'
import { contentOf } from '@/services/contentOf'
import { instant } from '@/services/instant'
import { Loading } from '@/services/overlays'
import { currentSession } from '@/services/session'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { useAskedAgain } from './askAgain'
import type { Phase } from '../ListStatus'
import { askOnce, queries } from './queries'
import type { Load } from './queries'
import { useEvents } from './useEvent'
import { useIsFocused, useIsStillFocused, useLook } from './useFocus'

type Options<Query> = {
  /** What `load` gets. When its content changes, the older answer goes and the new one is loaded. */
  query?: Query
  /** Loads only when it is told to. */
  manual?: boolean
  /** Loads each time the screen comes into sight, in place of once, and when the user returns to the app after long. */
  refreshOnWindowFocus?: boolean
  /** For the home's tabs: loads when the screen is seen again after a change by the user, or after five minutes. */
  staysFresh?: boolean
  /** For minor figures: a failure shows a toast only after `refresh`, and buttons don't wait for them. */
  isQuiet?: boolean
  /** Stands beside the screen's record: buttons that act on that don't wait for it. */
  isBeside?: boolean
  /**
   * The events that tell of changed records: then it loads anew, or once its screen is seen again. What loads anew at all
   * hears "change:records" as well; name that one where there is no other.
   */
  reloadOn?: readonly (keyof AppEvents)[]
  /** Shows the loading overlay until the answer is there: for screens without grey bars of their own. */
  isLoading?: boolean
  /**
   * For code tables, whose answer is kept for the next screen that needs it: with 0 that screen shows the answer and
   * asks anew, with Infinity it doesn't ask.
   */
  staleTime?: 0 | typeof Infinity
}

const isBeforeChange = (answer: unknown) =>
  timeLockStore.isBeforeChange((answer as { askedAt: number }).askedAt)

const hasRows = (answer: unknown) => Array.isArray(answer) && answer.length > 0

/**
 * What a screen or part shows of the server: loaded when it comes into sight, kept when a later load fails. Of calls
 * that race the latest wins.
 */
export function useRequest<Data, Query = unknown>(
  load: Load<Data, Query>,
  {
    query,
    manual = false,
    refreshOnWindowFocus = false,
    staysFresh = false,
    isQuiet = false,
    isBeside = false,
    reloadOn,
    isLoading = false,
    staleTime,
  }: Options<NoInfer<Query>> = {},
) {
  const own = useId()
  const isTable = staleTime !== undefined
  const queryKey = [isTable ? currentSession() : own, load.url, contentOf(query)]
  const isFocused = useIsFocused(isLoading)
  const isStillFocused = useIsStillFocused()
  const navigation = use(NavigationContext)
  // Buttons rely on the screen's record, not on code tables, nor on what is loaded for somebody who asks.
  const screen = isTable || isQuiet || isBeside || manual ? undefined : navigation
  const isTold = useRef(!isQuiet)
  const result = useQuery(
    {
      queryKey,
      queryFn: async () => {
        const askedAt = instant()
        return { askedAt, data: await askOnce(load, query as Query) }
      },
      // A function, since a screen that is left must not be drawn anew for it while the next one opens.
      enabled: () => !manual && isStillFocused(),
      staleTime: Infinity,
      refetchOnMount: ({ state }) => (staleTime && hasRows(state.data?.data) ? false : 'always'),
      gcTime: isTable ? Infinity : 0,
      meta: { isTold, isStillFocused, screen, isBeforeChange },
    },
    queries,
  )
  const { data: answer, isPending, isError: isOutdated, refetch } = result

  const dropOlder = () => void queries.cancelQueries({ queryKey }, { silent: true })

  const ask = (tells: boolean) => {
    dropOlder()
    isTold.current = tells
    return refetch({ throwOnError: true })
      .then(({ data }) => data?.data as Data)
      .finally(() => (isTold.current = !isQuiet))
  }
  const renew = () => {
    dropOlder()
    return queries.invalidateQueries({ queryKey })
  }
  const hears = reloadOn ?? (refreshOnWindowFocus || staysFresh ? [] : undefined)
  useEvents(hears && [...new Set([...hears, 'change:records' as const])], renew)
  useLook((isReturn) => {
    if (manual) return
    const isOld = (refreshOnWindowFocus || staysFresh) && timeLockStore.isLockRelease(answer?.askedAt)
    const state = queries.getQueryState(queryKey)
    // Starts anew even while a request runs: that one may be older than the user's last change.
    if (isOld || (refreshOnWindowFocus && !isReturn)) void refetch()
    else if (!isReturn && (!state?.data || state.isInvalidated)) void refetch({ cancelRefetch: false })
  })
  useAskedAgain(isOutdated, () => void refetch({ cancelRefetch: false }))

  const isHeld = isLoading && isFocused && result.isLoading
  useEffect(() => (isHeld ? Loading.hold({ delay: 500 }) : undefined), [isHeld])

  const isWaiting = isPending && (!manual || result.isFetching)
  const phase: Phase = isWaiting ? 'loading' : isOutdated && !answer ? 'failed' : 'idle'
  return {
    data: answer?.data,
    /** When the answer in sight was asked for. */
    askedAt: answer?.askedAt,
    setData: (data?: Data) => void queries.setQueryData(queryKey, { ...answer, data }),
    /** For `EmptyStatus`: "loading" and "failed" only while there is nothing to show, so that no reload flashes. */
    phase,
    /** The first answer is there, or will not come: what stands below this part can show without being pushed down. */
    isSettled: result.isFetched,
    /** A load has failed and none has succeeded since: `data` may be stale, and no action should rely on it. */
    isOutdated,
    /** Loads again because the user asks for it: a failure is toasted and yields nothing. */
    refresh: () => ask(true).catch(() => undefined),
    /** Loads again and hands result and failure to its caller. */
    runAsync: () => ask(false),
    /** For a record that has changed: it loads anew, or once it is seen again. If that fails, the old one stays. */
    renew,
  }
}
