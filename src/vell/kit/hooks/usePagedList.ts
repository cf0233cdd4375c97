import { useEffect, useEffectEvent, useRef, useState } from 'react'
import { contentOf } from '@/services/contentOf'
import { listOf } from '@/services/listOf'
import { isAutomatic } from '@/services/events'
import { showFailure } from '@/services/overlays'

export type PageRequest<Row, Query = object> = {
  /** From 1. */
  page: number
  /** What the list was told to ask for. */
  query: Query
  /** The rows of this page: they replace all rows on page 1 and follow the others later. */
  setData(rows: readonly Row[] | null | undefined): void
  /** Whether more pages remain; unless told, none. */
  setHasMore(hasMore: boolean): void
  setCount(count: number): void
  /** Rows that replace all others, whatever the page. */
  setAllData(rows: readonly Row[] | null | undefined): void
}

/** Loads one page. The address that it asks, where there is but one, belongs to the query. */
export type OnRequest<Row, Query = object> = ((request: PageRequest<Row, Query>) => unknown) & {
  url?: string
}

type Pages<Row> = {
  /** The content of the query that is being asked. */
  asks?: string
  /** The query to which the list has its answer in sight, be it rows or that there are none. */
  answers?: string
  url?: string
  rows: readonly Row[]
  /** The last page that has come. */
  page: number
  /** The last page asked for. */
  asked: number
  hasMore: boolean
  count?: number
  phase: 'loading' | 'idle' | 'failed'
}

const nothingYet = <Row>(asks?: string, url?: string): Pages<Row> => ({
  asks,
  url,
  rows: [],
  page: 0,
  asked: 1,
  hasMore: false,
  phase: asks === undefined ? 'idle' : 'loading',
})

/** How long the answer to an older query stays in sight, so that a quick one takes its place without a flash. */
const patience = 400

const withoutAnswer = { rows: [], answers: undefined }

const isPromise = (result: unknown): result is Promise<unknown> =>
  typeof result === 'object' && result !== null && 'then' in result

/**
 * Loads a list page by page. It starts at page 1 when the content of `query` changes, and drops what still comes
 * in for the older one; a new `onRequest` alone changes nothing, it only loads the pages that are asked for from
 * then on. A page that fails shows why in a toast and can be asked for again.
 */
export function usePagedList<Row, Query extends object>(
  query?: Query,
  onRequest?: OnRequest<Row, Query>,
  keyOf?: (row: Row) => string,
) {
  const url = onRequest?.url
  const asks = onRequest && `${url ?? ''} ${contentOf(query)}`
  const [kept, setKept] = useState(() => nothingYet<Row>(asks, url))
  const turned = (old: Pages<Row>): Pages<Row> => {
    if (old.asks === asks) return old
    // Another address may bring other records, which the screen draws in another way.
    const { rows, answers } = old.url === url ? old : withoutAnswer
    return { ...nothingYet(asks, url), rows, answers }
  }
  const pages = turned(kept)
  const run = useRef<object>(null)

  const load = async (page: number) => {
    if (!query || !onRequest) return
    const own = {}
    const isSilent = isAutomatic() && pages.answers === asks
    run.current = own
    const update = (change: (pages: Pages<Row>) => Partial<Pages<Row>>) => {
      if (run.current !== own) return
      setKept((old) => {
        const current = turned(old)
        return { ...current, ...change(current) }
      })
    }

    let hasCome = false
    const take = (rows: readonly Row[], replacesAll: boolean) => {
      hasCome = true
      update((current) => ({
        page,
        phase: 'idle',
        answers: asks,
        rows: replacesAll ? rows : [...current.rows, ...withoutKnown(rows, current.rows, keyOf)],
      }))
    }
    update(() => ({ phase: 'loading', asked: page }))
    try {
      const result = onRequest({
        page,
        query,
        setData: (rows) => take(listOf(rows), page === 1),
        setAllData: (rows) => take(listOf(rows), true),
        setHasMore: (hasMore) => update(() => ({ hasMore })),
        setCount: (count) => update(() => ({ count })),
      })
      if (!isPromise(result)) return
      await result
    } catch (error) {
      if (run.current === own && !isSilent) showFailure(error)
      hasCome = false
    }
    // A request that caught its own failure ends without rows.
    if (!hasCome) update(({ answers }) => ({ ...(answers !== asks && withoutAnswer), phase: 'failed' }))
  }

  const start = useEffectEvent(() => void load(1))
  useEffect(() => {
    start()
    return () => {
      run.current = null
    }
  }, [asks])

  const isOld = ({ phase, answers, rows }: Pages<Row>) =>
    phase === 'loading' && answers !== undefined && (answers !== asks || !rows.length)
  const isOutdated = isOld(pages)
  // The awaited answer may have come a moment ago, without having been drawn.
  const dropAnswer = useEffectEvent(() =>
    setKept((old) => {
      const current = turned(old)
      return isOld(current) ? { ...current, ...withoutAnswer } : current
    }),
  )
  useEffect(() => {
    if (!isOutdated) return
    const timer = setTimeout(() => dropAnswer(), patience)
    return () => clearTimeout(timer)
  }, [isOutdated])

  const reload = async () => {
    const last = pages.page
    if (!query || !onRequest || last < 2) return load(1)
    const own = {}
    const isSilent = isAutomatic()
    run.current = own
    const found: { rows: readonly Row[]; hasMore: boolean }[] = []
    try {
      await Promise.all(
        Array.from({ length: last }, async (_, index) => {
          const page = { rows: [] as readonly Row[], hasMore: false }
          found[index] = page
          const take = (rows: readonly Row[] | null | undefined) => void (page.rows = listOf(rows))
          await onRequest({
            page: index + 1,
            query,
            setData: take,
            setAllData: take,
            setHasMore: (hasMore) => void (page.hasMore = hasMore),
            setCount: () => undefined,
          })
        }),
      )
    } catch (error) {
      if (run.current !== own) return
      if (!isSilent) showFailure(error)
      // A next page that was on its way can be asked for again.
      setKept((old) => (old.phase === 'loading' ? { ...old, phase: 'failed' } : old))
      return
    }
    if (run.current !== own) return
    const rows = found.reduce<readonly Row[]>(
      (all, page) => [...all, ...withoutKnown(page.rows, all, keyOf)],
      [],
    )
    setKept((old) => {
      const current = turned(old)
      return { ...current, rows, page: last, hasMore: found[last - 1]?.hasMore ?? false, phase: 'idle' }
    })
  }

  return {
    ...pages,
    refresh: () => void load(1),
    /** Asks anew for every page that has come, so that who has scrolled down stays where he is. */
    reload: () => void reload(),
    loadMore: () => {
      if (pages.hasMore && pages.phase === 'idle') void load(pages.page + 1)
    },
    /** Asks again for the page that failed. */
    retry: () => void load(pages.asked),
  }
}

/** A record added on the server meanwhile pushes the last row of a page onto the next one. */
function withoutKnown<Row>(rows: readonly Row[], known: readonly Row[], keyOf?: (row: Row) => string) {
  if (!keyOf) return rows
  const keys = new Set(known.map(keyOf))
  return rows.filter((row) => !keys.has(keyOf(row)))
}
