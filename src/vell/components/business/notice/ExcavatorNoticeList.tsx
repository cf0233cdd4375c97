import { useRef, useState } from 'react'
import type { ReactNode } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import type { OnRequest } from '@/kit/hooks/usePagedList'
import type { ExcavatorNoticeRow } from '@/services/apis/types'
import { useFilterValues } from '../filter/useFilterValues'
import { EnterExitListFilterBar } from './EnterExitListFilterBar'
import type { StatusOption } from './EnterExitListFilterView'

/** What the user looks for; without a state he wants all. */
type NoticeFilter = { status?: StatusOption['value']; keyword?: string }

type Props<Row, Query> = {
  isEnterList: boolean
  statuses: readonly StatusOption[]
  queryFor: (filter: NoticeFilter) => Query
  onRequest: OnRequest<Row, Query>
  renderItem: (row: Row) => ReactNode
}

/** An excavator merchant's entries or exits, true after every change that is made to one of them. */
export function ExcavatorNoticeList<Row extends ExcavatorNoticeRow, Query extends object>({
  isEnterList,
  statuses,
  queryFor,
  onRequest,
  renderItem,
}: Props<Row, Query>) {
  const list = useRef<ListHandle>(null)
  const [wanted, setWanted] = useState<NoticeFilter>({})
  const [filter, follow] = useFilterValues<NoticeFilter>({})

  const want = (change: NoticeFilter) => {
    const next = { ...wanted, ...change }
    setWanted(next)
    follow(next)
  }
  useEvent('refresh:list:order', (change) => {
    if (change?.page === 'enter' || change?.page === 'exit') list.current?.reload()
  })

  return (
    <>
      <EnterExitListFilterBar
        data={statuses}
        isEnterList={isEnterList}
        selectedTap={(choice) => want({ status: choice?.value })}
        searchTap={(keyword) => want({ keyword: keyword || undefined })}
      />
      <List
        ref={list}
        query={queryFor(filter)}
        onRequest={onRequest}
        reloadOn={['success:enter-confirm', 'ENTER_NOTICE_DETAIL_REFRESH', 'H5_ENTER_NOTICE_DETAIL_REFRESH']}
        keyExtractor={({ noticeId }, index) => String(noticeId ?? index)}
        renderItem={({ item }) => renderItem(item)}
      />
    </>
  )
}
