import type { PageResult } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import type { OnRequest, PageRequest } from './hooks/usePagedList'

type Load<Row, Query> = {
  (data: Query): Promise<PageResult<Row> | null>
  url?: string
}

/** What a list asks for beside the page. */
type Filters<Query> = Omit<NonNullable<Query>, 'page' | 'size'> & { size?: number }

/**
 * The `onRequest` of a list whose endpoint answers in pages. It sends the list's `query` with the page's number:
 *
 *     <List query={{ projectName }} onRequest={pagesOf(Apis.project.listProject)} … />
 */
export const pagesOf = <Row, Query>(load: Load<Row, Query>): OnRequest<Row, Filters<Query>> =>
  Object.assign(
    async ({ page, query, setData, setHasMore, setCount }: PageRequest<Row, Filters<Query>>) => {
      const reply = await load({ size: 10, ...query, page } as Query)
      setData(reply?.records)
      setHasMore(reply?.last === false)
      setCount(numberOf(reply?.totalElements))
    },
    { url: load.url },
  )
