import type { InfiniteData, QueryKey } from '@tanstack/react-query'
import { use, useEffect, useEffectEvent, useRef, useState } from 'react'
import { instant } from '@/services/instant'
import { showFailure } from '@/services/overlays'
import { timeLockStore } from '@/services/stores/timeLockStore'
import { TabCount } from '../shared/tabCount'
import { queries } from './queries'
import { useIsStillFocused, useLook } from './useFocus'
import type { Freshness } from './useFreshness'

type Options<Row, Page> = {
  queryKey: QueryKey
  pages: readonly Page[]
  load: (page: number) => Promise<Page>
  /** Something else of the list is on its way, or all of it could not be loaded: that comes first. */
  isFetching: boolean
  hasFailed: boolean
  inSight: () => readonly Row[]
  /** Makes rows stale when the user comes back after changing something, or after five minutes. A function is also called. */
  staysFresh: boolean | (() => void)
}

/**
 * Loads a list's stale pages anew, one by one: the first always, since screens take totals from its answer, the others
 * when they are in sight. So the list keeps its place, and who comes back to it doesn't wait for ten pages.
 *
 * A page is stale unless it was asked for after `changedAt`. Whatever tells of a change only moves that on, so a page is
 * asked for once, however many tell.
 */
export function useRenewal<Row, Page extends { rows: readonly Row[]; hasMore: boolean; askedAt: number }>(
  options: Options<Row, Page>,
) {
  const { queryKey, pages, load, isFetching, hasFailed, inSight, staysFresh } = options
  const isStillFocused = useIsStillFocused()
  const changedAt = useRef(0)
  const leftAt = useRef(0)
  /** When the page was asked for that is on its way, or has failed: that one waits for the next change or look. */
  const waitsFor = useRef<{ askedAt: number; hasFailed?: boolean }>(undefined)
  const [freshness, setFreshness] = useState<Freshness>('fresh')

  const goOn = async () => {
    if (!isStillFocused()) return
    const seen = new Set(inSight())
    const index = pages.findIndex(
      ({ askedAt, rows }, each) =>
        askedAt <= changedAt.current && (each === 0 || rows.some((row) => seen.has(row))),
    )
    const stale = pages[index]
    if (!stale) return setFreshness('fresh')
    // Where the user has changed nothing since, the old rows can be acted on while they load anew.
    const isChanged = timeLockStore.isBeforeChange(stale.askedAt)
    const tell = (news: Freshness) => setFreshness(isChanged ? news : 'fresh')
    if (isFetching || hasFailed) return tell(isFetching ? 'renewing' : 'stale')
    if ((waitsFor.current?.askedAt ?? 0) > changedAt.current) return
    const own: typeof waitsFor.current = { askedAt: instant() }
    waitsFor.current = own
    tell('renewing')
    const page = await load(index + 1).catch((error: unknown) => {
      own.hasFailed = true
      // The user may have pulled the list down since, or asked for other rows.
      if (!queries.getQueryCache().find({ queryKey })?.isActive()) return
      const newest = queries.getQueryData<InfiniteData<Page>>(queryKey)?.pages[index]
      if (!newest || newest.askedAt > own.askedAt) return
      tell('stale')
      if (isStillFocused()) showFailure(error, { waits: true })
    })
    if (!page) return
    if (waitsFor.current === own) waitsFor.current = undefined
    // Nothing follows what is the last page by now.
    const end = page.hasMore ? undefined : index + 1
    queries.setQueryData<InfiniteData<Page>>(queryKey, (now) =>
      // A slow answer may have been overtaken.
      now && page.askedAt > (now.pages[index]?.askedAt ?? Infinity)
        ? {
            pages: now.pages.map((old, at) => (at === index ? page : old)).slice(0, end),
            pageParams: now.pageParams.slice(0, end),
          }
        : undefined,
    )
  }
  const change = (time = instant()) => {
    changedAt.current = Math.max(changedAt.current, time)
    queueMicrotask(() => void goOn()) // one change may send several signals
  }

  const look = () => {
    if (waitsFor.current?.hasFailed) waitsFor.current = undefined
    const lastAskedAt = Math.max(0, ...pages.map(({ askedAt }) => askedAt))
    if (typeof staysFresh === 'function' && timeLockStore.isLockRelease(lastAskedAt)) staysFresh()
    change(staysFresh ? timeLockStore.staleUntil(lastAskedAt) : 0)
  }
  useLook(look, () => void (leftAt.current = instant()))
  // The count on the list's tab has changed: what was loaded before the user left is stale.
  const count = use(TabCount)
  const onCount = useEffectEvent(() => change(leftAt.current))
  useEffect(() => onCount(), [count])
  const onCome = useEffectEvent(() => void goOn())
  useEffect(() => onCome(), [pages, isFetching, hasFailed])

  return { goOn, change, freshness }
}
