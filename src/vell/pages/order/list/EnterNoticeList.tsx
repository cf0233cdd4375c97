import { useEffect, useRef, useState } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import type { ValuesOf } from '@/components/business/filter/types'
import { useLeftFilters } from '@/components/business/filter/useLeftFilters'
import { kindOf } from '@/components/business/notice/noticeKinds'
import { useNoticeSignals } from '@/components/business/notice/useNoticeSignals'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { EmptyStatus } from '@/kit/ListStatus'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
import { afterPaint } from '@/services/afterPaint'
import { Apis } from '@/services/apis'
import type { NoticeListItem } from '@/services/apis/types'
import { constants } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { listOf } from '@/services/listOf'
import { omega } from '@/services/omega'
import { EnterNoticeCard, ExitNoticeCard } from './NoticeCard'
import { TodoTabs } from './TodoTabs'
import { useTodoCounts } from './useTodoCounts'
import { workLists } from './workLists'

const { businessGroup, businessType } = constants.common
const own = { bizGroupCode: businessGroup.RENTALS, bizTypeCode: businessType.FRANCHISING }

/** The tab that filters nothing. */
const ALL = 'ALL'

type Params = { noticeType?: string | null }
type Query = { noticeType: keyof typeof workLists; keyword?: string; todoTab?: string }
type Props = { route?: { params?: Params }; params?: Params }

/** A store's entry or exit notices by what is to be done with them: as a screen, or as a tab that gives `params`. */
export function EnterNoticeList({ route, params }: Props) {
  const noticeType = kindOf(route?.params?.noticeType ?? params?.noticeType)
  const { searching, showing, counted } = workLists[noticeType]
  const list = useRef<ListHandle>(null)
  const [chosen, setChosen] = useState<string>()
  const { values, keep, commit } = useLeftFilters<ValuesOf<object>>()
  const { counts, load: loadCounts } = useTodoCounts()
  const { data, phase, refresh } = useRequest(Apis.order.enterExitNotice.todoTabConfig, { staleTime: 0 })
  const tabs = listOf(data)
  const tab = chosen ?? tabs[0]?.code ?? undefined
  const keyword = values.keyword?.value.trim() ?? ''

  const reload = () => list.current?.reload()
  const hear = (change?: { page?: string | null } | null) => {
    if (change?.page === 'enter' || change?.page === 'exit') reload()
  }
  useEvent('refresh:list:order', hear)
  useEvent('H5_refresh:list:order', hear)
  useNoticeSignals(reload)
  useEffect(() => {
    if (tab !== undefined) omega.onEvent(showing)
  }, [showing, tab])

  const load = (request: PageRequest<NoticeListItem, Query>) => {
    if (keyword || tab) omega.onEvent(searching, keyword ? { keyword } : undefined)
    return pagesOf(Apis.order.enterExitNotice.listV2)(request)
  }
  const tellCount = (count: number, page: number) => {
    eventEmitter.emit(counted, { count })
    if (page === 1) afterPaint(() => void loadCounts({ ...own, noticeType, keyword }))
  }

  const Card = noticeType === 'ENTER_NOTICE' ? EnterNoticeCard : ExitNoticeCard
  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder="可输入工程名、自编号、出厂编号"
        onChange={keep}
        onHide={commit}
        onDone={commit}
      />
      {data === undefined ? (
        <EmptyStatus phase={phase} shape="cards" retry={refresh} />
      ) : (
        <>
          {tabs.length ? <TodoTabs tabs={tabs} counts={counts} value={tab} onChange={setChosen} /> : null}
          <List
            ref={list}
            query={{
              ...own,
              noticeType,
              keyword: keyword || undefined,
              todoTab: !tab || tab === ALL ? undefined : tab,
            }}
            onRequest={load}
            onCount={tellCount}
            staysFresh
            keyExtractor={({ noticeId }, index) => String(noticeId ?? index)}
            renderItem={({ item, index }) => <Card data={item} index={index} />}
          />
        </>
      )}
    </View>
  )
}
