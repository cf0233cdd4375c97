import { useRef } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import type { PageRequest } from '@/kit/usePagedList'
import { Apis } from '@/services/apis'
import type { LogisticsCounts, TransportWorkOrder } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { StatusTabs } from './StatusTabs'
import { TransportCard } from './TransportCard'

type Query = { queryType?: number; transportWorkOrderStatus?: string }

async function loadPage({ page, query, setData, setHasMore }: PageRequest<TransportWorkOrder, Query>) {
  const reply = await Apis.order.transport.list({ ...query, page, size: 5 })
  setData(reply?.records)
  setHasMore(numberOf(reply?.totalPages) > 0 && reply?.last === false)
}

function TransportListTabView({ status }: { status: string }) {
  const list = useRef<ListHandle>(null)
  const reload = () => list.current?.reload()
  useEvent('TRANSPORTLIST_LIST_REFRESH', reload)
  useEvent('refresh:transport-list', reload)
  return (
    <List
      ref={list}
      style="flex-1"
      query={status === 'UNCONFIRMED' ? { queryType: 1 } : { transportWorkOrderStatus: status }}
      onRequest={loadPage}
      keyExtractor={({ transportWorkOrderId }, index) => String(transportWorkOrderId ?? index)}
      renderItem={({ item }) => <TransportCard data={item} />}
    />
  )
}

/** What each vehicle moves, by how far it is. */
export const TransportList = ({ counts }: { counts: LogisticsCounts['transportWorkOrderStatistics'] }) => (
  <StatusTabs
    initialRouteName="pending"
    tabs={[
      {
        name: 'pending',
        title: '待处理',
        status: 'PENDING',
        count: counts?.pendingTransportWorkOrderCount,
      },
      {
        name: 'processing',
        title: '进行中',
        status: 'PROCESSING',
        count: counts?.processingTransportWorkOrderCount,
      },
      {
        name: 'completed',
        title: '已完成',
        status: 'COMPLETED',
        count: counts?.completedTransportWorkOrderCount,
      },
      {
        name: 'unconfirmed',
        title: '未确认',
        status: 'UNCONFIRMED',
        count: counts?.unconfirmedTransportWorkOrderCount,
      },
      {
        name: 'logistics-canceled',
        title: '已取消',
        status: 'CANCEL',
        count: counts?.canceledTransportWorkOrderCount,
      },
    ]}
    renderPanel={(status) => <TransportListTabView status={status} />}
  />
)
