import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { LogisticsCounts } from '@/services/apis/types'
import { carriageTabs } from './carriageTabs'
import { LogisticsCard } from './LogisticsCard'
import { StatusTabs } from './StatusTabs'

const loadPage = pagesOf(Apis.order.logistics.list)

const LogisticsListTabView = ({ status }: { status: string }) => (
  <List
    style="flex-1"
    query={{ size: 5, ...(status === 'UNCONFIRMED' ? { queryType: 1 } : { expressOrderStatus: status }) }}
    onRequest={loadPage}
    reloadOn={['LOGISTICS_LIST_REFRESH']}
    staysFresh={['PENDING', 'PROCESSING', 'COMPLETED'].includes(status)}
    keyExtractor={({ expressOrderId }, index) => String(expressOrderId ?? index)}
    renderItem={({ item }) => <LogisticsCard data={item} />}
  />
)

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
