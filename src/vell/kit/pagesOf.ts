import type { PageResult } from '@/services/apis/types'
import type { OnRequest } from './usePagedList'

/**
 * The `onRequest` of a list whose endpoint answers in pages:
 *
 *     const load = pagesOf((page) => Apis.project.listProject({ page, size: 10 }))
 */
export const pagesOf =
  <Row>(load: (page: number) => Promise<PageResult<Row> | null>): OnRequest<Row> =>
  async ({ page, setData, setHasMore }) => {
    const reply = await load(page)
    setData(reply?.records)
    setHasMore(reply?.last === false)
  }
