import { useRef } from 'react'
import { useReloadOnFocus } from '@/components/business/hooks/useReloadOnFocus'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Apis } from '@/services/apis'
import type { LogisticsCounts } from '@/services/apis/types'
import { carriageTabs } from './carriageTabs'
import { LogisticsCard } from './LogisticsCard'
import { stampedPages } from './stampedPages'
import type { Stamp } from './stampedPages'
import { StatusTabs } from './StatusTabs'

const stamps: Partial<Record<string, Stamp>> = {
  PENDING: 'tabLogisticsPendingFocusTimestamp',
  PROCESSING: 'tabLogisticsProcessingFocusTimestamp',
  COMPLETED: 'tabLogisticsCompletedFocusTimestamp',
}

function LogisticsListTabView({ status }: { status: string }) {
  const list = useRef<ListHandle>(null)
  const reload = () => list.current?.reload()
  const stamp = stamps[status]
  useEvent('LOGISTICS_LIST_REFRESH', reload)
  useReloadOnFocus(stamp, reload)
  return (
    <List
      ref={list}
      style="flex-1"
      query={{ size: 5, ...(status === 'UNCONFIRMED' ? { queryType: 1 } : { expressOrderStatus: status }) }}
      onRequest={stampedPages(Apis.order.logistics.list, stamp)}
      keyExtractor={({ expressOrderId }, index) => String(expressOrderId ?? index)}
      renderItem={({ item }) => <LogisticsCard data={item} />}
    />
  )
}

/** A carrier's orders by how far they are. */
export const LogisticsList = ({ counts }: { counts: LogisticsCounts['expressOrderStatistics'] }) => (
  <StatusTabs
    initialRouteName="logistics-processing"
    tabs={carriageTabs((state) => ({
      name: `logistics-${state}`,
      count: counts?.[`${state}ExpressOrderCount`],
    }))}
    renderPanel={(status) => <LogisticsListTabView status={status} />}
  />
)
