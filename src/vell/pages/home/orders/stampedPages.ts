import { pagesOf } from '@/kit/pagesOf'
import type { OnRequest } from '@/kit/hooks/usePagedList'
import type { PageResult } from '@/services/apis/types'
import { store } from '@/services/store'
import type { timeLockStore } from '@/services/stores/timeLockStore'

type Stamps = typeof timeLockStore.initialValue
export type Stamp = keyof Stamps

/** Loads a list's pages and keeps in mind when, so that a later look can tell whether they are old. */
export const stampedPages =
  <Row, Query extends object = object>(
    load: (query: Query & { page: number; size: number }) => Promise<PageResult<Row> | null>,
    stamp?: Stamp,
  ): OnRequest<Row, Query> =>
  async (page) => {
    await pagesOf(load)(page)
    if (!stamp) return
    const loaded: Partial<Stamps> = { [stamp]: Date.now() }
    store.setState(loaded)
  }
