import { useInfiniteQuery } from '@tanstack/react-query'
import type { InfiniteData } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useId } from 'react'
import { contentOf } from '@/services/contentOf'
import { instant } from '@/services/instant'
import { listOf } from '@/services/listOf'
import { queries } from './queries'
import { useIsStillFocused } from './useFocus'
import { useLasting } from './useLasting'
import { useRenewal } from './useRenewal'

export type PageRequest<Row, Query = object> = {
  /** From 1. */
  page: number
  /** What the list was told to ask for. */
  query: Query
  /** The rows of this page: they replace all rows on page 1 and follow the others later. */
  setData(rows: readonly Row[] | null | undefined): void
  /** Whether more pages remain; unless told, none. */
  setHasMore(hasMore: boolean): void
  /** How many there are in all; `onCount` hears of it. */
  setCount(count: number): void
  /** Rows that replace all others, whatever the page. */
  setAllData(rows: readonly Row[] | null | undefined): void
}

/** Loads one page. With a `url`, another address starts the list anew, as another query does. */
export type OnRequest<Row, Query = object> = ((request: PageRequest<Row, Query>) => Promise<unknown>) & {
  url?: string
}

type Page<Row> = {
  rows: readonly Row[]
  replacesOthers: boolean
  hasMore: boolean
  /** The query that the page answers. */
  answers: string
  askedAt: number
  page: number
  count?: number
}

type Options<Row> = {
  keyOf?: (row: Row) => string
  /** Between which indexes the rows in sight stand. */
  inSight?: () => [number, number]
  /** Loads anew when the user comes back after changing something, or after five minutes. A function is also called then. */
  staysFresh?: boolean | (() => void)
  /** Hears after each page how many rows there are in all, by the answer in sight and no other. */
  onCount?: (count: number, page: number) => void
}

/** How long a stale answer, to an older query, stays in sight, so that a quick one takes its place without a flash. */
const patience = 400

/** The keys that several rows of one answer share, a missing one among them: they identify no record. */
function sharedKeys<Row>({ rows }: Page<Row>, keyOf: (row: Row) => unknown) {
  const met = new Set<unknown>()
  return rows.map(keyOf).filter((key) => met.size === met.add(key).size)
}

/**
 * A record added or changed on the server meanwhile comes first, and pushes the last row of a page onto the next one:
 * each counts once, also when it has changed on its way. Of rows with a shared key the content tells which is known.
 */
function joined<Row>(pages: readonly Page<Row>[], keyOf: (row: Row) => unknown = (row) => row) {
  const shown = pages.slice(pages.findLastIndex((page) => page.replacesOthers))
  const shared = new Set(shown.flatMap((page) => sharedKeys(page, keyOf)))
  const idOf = (row: Row) => (shared.has(keyOf(row)) ? contentOf(row) : keyOf(row))
  const known = new Set<unknown>()
  return shown.flatMap((page) => {
    const rows = page.rows.filter((row) => !known.has(idOf(row)))
    for (const row of rows) known.add(idOf(row))
    return rows
  })
}

/**
 * Loads a list page by page. It starts at page 1 when the content of `query` changes, and drops stale answers to the
 * older one; a new `onRequest` alone changes nothing, it only loads the pages that are asked for from then on. A page
 * that fails shows why in a toast and can be asked for again.
 */
export function usePagedList<Row, Query extends object>(
  query?: Query,
  onRequest?: OnRequest<Row, Query>,
  { keyOf, inSight = () => [0, Infinity], staysFresh = false, onCount }: Options<Row> = {},
) {
  const own = useId()
  const isStillFocused = useIsStillFocused()
  const url = onRequest?.url
  const asks = contentOf(query)
  const queryKey = [own, url, asks]

  const load = async (page: number): Promise<Page<Row>> => {
    const found: Omit<Page<Row>, 'rows'> = {
      replacesOthers: page === 1,
      hasMore: false,
      answers: asks,
      askedAt: instant(),
      page,
    }
    let rows: readonly Row[] | undefined
    await onRequest!({
      page,
      query: query!,
      setData: (given) => void (rows = listOf(given)),
      setAllData(given) {
        rows = listOf(given)
        found.replacesOthers = true
      },
      setHasMore: (hasMore) => void (found.hasMore = hasMore),
      setCount: (count) => void (found.count = count),
    })
    // A request that caught its own failure ends without rows.
    if (!rows) throw new Error()
    return { ...found, rows }
  }

  const options = {
    queryKey,
    initialPageParam: 1,
    getNextPageParam: ({ hasMore }: Page<Row>, _: unknown, page: number) => (hasMore ? page + 1 : undefined),
    queryFn: ({ pageParam }: { pageParam: number }) => load(pageParam),
    meta: { isStillFocused, isTold: { current: true } },
  }
  const list = useInfiniteQuery(
    {
      ...options,
      enabled: Boolean(query && onRequest),
      // Another address may bring other records, which the screen draws in another way.
      placeholderData: (pages: InfiniteData<Page<Row>, number> | undefined, older) =>
        older?.queryKey[1] === url ? pages : undefined,
    },
    queries,
  )
  const { data, isFetching, isFetchingNextPage, isError, isPlaceholderData } = list
  const { hasNextPage, fetchNextPage, isFetchNextPageError } = list
  const isOutdated =
    isFetching && (isPlaceholderData || data?.pages.every(({ rows }) => !rows.length) === true)
  const isGone = useLasting(isOutdated, patience)
  const pages = (!isGone && data?.pages) || []
  const answers = pages[0]?.answers
  const rows = joined(pages, keyOf)

  const newest = isPlaceholderData
    ? undefined
    : data?.pages.reduce((last, page) => (page.askedAt > last.askedAt ? page : last))
  const tellCount = useEffectEvent(() => {
    if (newest?.count !== undefined) onCount?.(newest.count, newest.page)
  })
  useEffect(() => tellCount(), [newest])

  const refresh = () => {
    void queries.cancelQueries({ queryKey }, { silent: true })
    queries.fetchInfiniteQuery({ ...options, pages: 1 }).catch(() => undefined)
  }
  /** The list itself could not be loaded, not only its next page. */
  const hasFailed = isError && !isFetchNextPageError
  const retry = () => void (isFetchNextPageError ? fetchNextPage() : refresh())
  const renewal = useRenewal({
    queryKey,
    pages,
    load,
    isFetching,
    hasFailed,
    inSight: () => rows.slice(...inSight()),
    staysFresh,
  })
  // The user may have added the first row: "nothing there" would be wrong until the answer says so.
  const unsure = rows.length ? 'fresh' : renewal.freshness
  const isUnsure = useLasting(unsure === 'renewing', patience)

  return {
    rows,
    /** The query whose answer is in sight, with rows or without. */
    answers,
    page: pages.length,
    hasMore: hasNextPage,
    phase:
      isFetching || isUnsure
        ? ('loading' as const)
        : isError || unsure === 'stale'
          ? ('failed' as const)
          : ('idle' as const),
    /** Whether the rows can be acted on. */
    freshness: renewal.freshness,
    /** Page 1 is being asked for again, over rows that are there. */
    isRefreshing: isFetching && !isFetchingNextPage && answers !== undefined,
    refresh,
    /** The rows have changed: they load anew when they are in sight, so that the list keeps its scroll position. */
    reload() {
      renewal.change()
      if (hasFailed) refresh()
    },
    /** To be called when other rows come into sight, which may be old. */
    renew: renewal.goOn,
    loadMore() {
      if (hasNextPage && !isFetching && !isError) void fetchNextPage()
    },
    /** Asks again for the page that failed. */
    retry,
  }
}
