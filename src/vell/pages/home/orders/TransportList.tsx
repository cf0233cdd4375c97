import { List } from '@/kit/List'
import type { PageRequest } from '@/kit/hooks/usePagedList'
import { Apis } from '@/services/apis'
import type { LogisticsCounts, TransportWorkOrder } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'
import { carriageTabs } from './carriageTabs'
import { StatusTabs } from './StatusTabs'
import { TransportCard } from './TransportCard'

type Query = { queryType?: number; transportWorkOrderStatus?: string }

async function loadPage({ page, query, setData, setHasMore }: PageRequest<TransportWorkOrder, Query>) {
  const reply = await Apis.order.transport.list({ ...query, page, size: 5 })
  setData(reply?.records)
  setHasMore(reply?.last === false && numberOf(reply.totalPages ?? 1) > 0)
}

function TransportListTabView({ status }: { status: string }) {
  return (
    <List
      style="flex-1"
      query={status === 'UNCONFIRMED' ? { queryType: 1 } : { transportWorkOrderStatus: status }}
      onRequest={loadPage}
      reloadOn={['TRANSPORTLIST_LIST_REFRESH', 'refresh:transport-list']}
      keyExtractor={({ transportWorkOrderId }, index) => String(transportWorkOrderId ?? index)}
      renderItem={({ item }) => <TransportCard data={item} />}
    />
  )
}

/** What each vehicle moves, by how far it is. */
export const TransportList = ({ counts }: { counts: LogisticsCounts['transportWorkOrderStatistics'] }) => (
  <StatusTabs
    tabs={carriageTabs((state) => ({
      name: state === 'canceled' ? 'logistics-canceled' : state,
      count: counts?.[`${state}TransportWorkOrderCount`],
    }))}
    renderPanel={(status) => <TransportListTabView status={status} />}
  />
)
