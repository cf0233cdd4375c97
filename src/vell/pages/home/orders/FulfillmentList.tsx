import type { OrderTabCounts } from '@/services/apis/types'
import { FulfillmentListTabView } from './FulfillmentListTabView'
import { StatusTabs } from './StatusTabs'

/** The machines on the customers' sites, and those that have left them. */
export const FulfillmentList = ({ counts }: { counts: OrderTabCounts['servicingTabCountVo'] }) => (
  <StatusTabs
    tabs={[
      { name: 'in_service', title: '进行中', status: 'IN_SERVICE', count: counts?.ingCount },
      { name: 'exited', title: '已完成', status: 'EXITED', count: counts?.endCount },
    ]}
    renderPanel={(status) => <FulfillmentListTabView status={status} />}
  />
)
