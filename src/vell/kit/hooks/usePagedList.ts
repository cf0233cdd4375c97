import { NavigationContext } from '@react-navigation/native'
import { useInfiniteQuery } from '@tanstack/react-query'
import type { InfiniteData } from '@tanstack/react-query'
import { use, useEffect, useEffectEvent, useId, useRef, useState } from 'react'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { queries } from './queries'
import { useStays } from './useFocus'

export type PageRequest<Row, Query = object> = {
  /** From 1. */
  page: number
  /** What the list was told to ask for. */
  query: Query
  /** The rows of this page: they replace all rows on page 1 and follow the others later. */
  setData(rows: readonly Row[] | null | undefined): void
  /** Whether more pages remain; unless told, none. */
  setHasMore(hasMore: boolean): void
  /** How many there are in all; the list itself shows no number. */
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
  /** How many changes of the rows were known when the page was asked for: fewer than now mean that it is old. */
  changes: number
}

/** What the user asks for by scrolling or pulling; `renew` loads beside it. */
const always = { current: true }

type Pages<Row> = InfiniteData<Page<Row>, number>

/** How long a stale answer, to an older query, stays in sight, so that a quick one takes its place without a flash. */
const patience = 400

/** Whether `isSo` has been true for `ms` milliseconds. */
function useLasting(isSo: boolean, ms: number) {
  const [isLasting, setIsLasting] = useState(false)
  if (isLasting && !isSo) setIsLasting(false)
  useEffect(() => {
    if (!isSo) return
    const timer = setTimeout(setIsLasting, ms, true)
    return () => clearTimeout(timer)
  }, [isSo, ms])
  return isLasting && isSo
}

/** All rows, and where each page ends. */
function joined<Row>(pages: readonly Page<Row>[], keyOf?: (row: Row) => string) {
  const rows: Row[] = []
  const ends: number[] = []
  const known = new Set<string>()
  for (const page of pages) {
    if (page.replacesOthers) rows.length = 0
    // A record added on the server meanwhile pushes the last row of a page onto the next one.
    const others = keyOf && rows.length ? page.rows.filter((row) => !known.has(keyOf(row))) : page.rows
    for (const row of others) {
      rows.push(row)
      if (keyOf) known.add(keyOf(row))
    }
    ends.push(rows.length)
  }
  return { rows, ends }
}

/** Replaces a page by its newer version; when that is the last one now, the pages after it go. */
function withPage<Row>({ pages, pageParams }: Pages<Row>, index: number, page: Page<Row>): Pages<Row> {
  if (!pages[index]) return { pages, pageParams }
  const changed = page.hasMore ? pages.with(index, page) : [...pages.slice(0, index), page]
  return { pages: changed, pageParams: pageParams.slice(0, changed.length) }
}

/**
 * Loads a list page by page. It starts at page 1 when the content of `query` changes, and drops stale answers to the
 * older one; a new `onRequest` alone changes nothing, it only loads the pages that are asked for from then on. A page
 * that fails shows why in a toast and can be asked for again.
 */
export function usePagedList<Row, Query extends object>(
  query?: Query,
  onRequest?: OnRequest<Row, Query>,
  keyOf?: (row: Row) => string,
  /** The indexes of the first and the last row in sight. */
  inSight = () => [0, Infinity] as [number, number],
) {
  const own = useId()
  const navigation = use(NavigationContext)
  const stays = useStays()
  const url = onRequest?.url
  const asks = contentOf(query)
  const queryKey = [own, url, asks]
  const changes = useRef(0)
  /** True while `renew` loads, and after it has failed, until the rows change or the screen is seen again. */
  const isBusy = useRef(false)

  const load = async (page: number): Promise<Page<Row>> => {
    const found = { replacesOthers: page === 1, hasMore: false, answers: asks, changes: changes.current }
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
      setCount: () => undefined,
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
    meta: { stays, isTold: always },
  }
  const list = useInfiniteQuery(
    {
      ...options,
      enabled: Boolean(query && onRequest),
      // Another address may bring other records, which the screen draws in another way.
      placeholderData: (pages: Pages<Row> | undefined, older) =>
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
  const { rows, ends } = joined(pages, keyOf)

  const refresh = () => {
    void queries.cancelQueries({ queryKey }, { silent: true })
    queries.fetchInfiniteQuery({ ...options, pages: 1 }).catch(() => undefined)
  }
  const retry = () => void (isFetchNextPageError ? fetchNextPage() : refresh())

  /** Loads the next old page anew: page 1 always, since screens take totals from its answer, others only in sight. */
  const renew = async () => {
    if (!stays() || isBusy.current || isFetching || isError || isPlaceholderData) return
    const [first, last] = inSight()
    const index = pages.findIndex(
      (page, each) =>
        page.changes < changes.current && (each === 0 || (ends[each]! > first && ends[each - 1]! <= last)),
    )
    if (index < 0) return
    isBusy.current = true
    const page = await load(index + 1).catch(() => undefined)
    if (!page) return
    isBusy.current = false
    queries.setQueryData<Pages<Row>>(queryKey, (now) => now && withPage(now, index, page))
  }
  const catchUp = () => {
    isBusy.current = false
    void renew()
  }
  const onCome = useEffectEvent(() => void renew())
  useEffect(() => onCome(), [data, isFetching])
  const onSeen = useEffectEvent(catchUp)
  useEffect(() => navigation?.addListener('focus', () => onSeen()), [navigation])

  return {
    rows,
    /** The query whose answer is in sight, with rows or without. */
    answers,
    page: pages.length,
    hasMore: hasNextPage,
    phase: isFetching ? ('loading' as const) : isError ? ('failed' as const) : ('idle' as const),
    /** Page 1 is being asked for again, over rows that are there. */
    isRefreshing: isFetching && !isFetchingNextPage && answers !== undefined,
    refresh,
    /** Marks all pages as old. They load anew when they are in sight, so that the list keeps its scroll position. */
    reload() {
      changes.current++
      if (isError) retry()
      else catchUp()
    },
    /** To be called when other rows come into sight, which may be old. */
    renew,
    loadMore() {
      if (hasNextPage && !isFetching && !isError) void fetchNextPage()
    },
    /** Asks again for the page that failed. */
    retry,
  }
}
