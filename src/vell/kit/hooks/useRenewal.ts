import type { InfiniteData, QueryKey } from '@tanstack/react-query'
import { useEffect, useEffectEvent, useRef } from 'react'
import { queries } from './queries'
import { useFocus, useStays } from './useFocus'

type Options<Row, Page> = {
  queryKey: QueryKey
  pages: readonly Page[]
  /** Whether the page was asked for before the last change. */
  isOld: (page: Page) => boolean
  load: (page: number) => Promise<Page>
  /** Nothing else is being loaded or has failed. */
  isIdle: boolean
  inSight: () => readonly Row[]
}

/**
 * Loads the pages of a changed list anew, one by one: the first always, since screens take totals from its answer, the
 * others when they are in sight. So the list keeps its place, and who comes back to it doesn't wait for ten pages.
 */
export function useRenewal<Row, Page extends { rows: readonly Row[]; hasMore: boolean }>(
  options: Options<Row, Page>,
) {
  const { queryKey, pages, isOld, load, isIdle, inSight } = options
  const stays = useStays()
  /** True while a page loads, and after that has failed, until the next change or look. */
  const isBusy = useRef(false)

  const goOn = async () => {
    if (isBusy.current || !isIdle || !stays()) return
    const seen = new Set(inSight())
    const index = pages.findIndex(
      (page, each) => isOld(page) && (each === 0 || page.rows.some((row) => seen.has(row))),
    )
    if (index < 0) return
    isBusy.current = true
    const page = await load(index + 1).catch(() => undefined)
    if (!page) return
    isBusy.current = false
    // Nothing follows what is the last page by now.
    const end = page.hasMore ? undefined : index + 1
    queries.setQueryData<InfiniteData<Page>>(
      queryKey,
      (now) =>
        now?.pages[index] && {
          pages: now.pages.with(index, page).slice(0, end),
          pageParams: now.pageParams.slice(0, end),
        },
    )
  }
  const tryAgain = () => {
    isBusy.current = false
    void goOn()
  }
  useFocus(tryAgain)
  const onCome = useEffectEvent(() => void goOn())
  useEffect(() => onCome(), [pages, isIdle])

  return { goOn, tryAgain }
}
