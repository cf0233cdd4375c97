import { useAuth } from '@/components/business/session/useAuth'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import { AUTH } from '@/services/constants/authority'
import { LogisticsList } from './LogisticsList'
import { OrderTabs } from './OrderTabs'
import { TransportList } from './TransportList'

/** What a carrier has taken on, and what each of its vehicles moves of it. */
export default function LogisticsOrderList() {
  const { checkAuthority } = useAuth()
  const { data } = useRequest(Apis.order.tabCountByLogistics, { refreshOnWindowFocus: true })
  const { logistics, transport } = AUTH.order
  const tabs = [
    {
      name: 'logistics',
      title: '承运单',
      right: logistics.tab,
      panel: <LogisticsList counts={data?.expressOrderStatistics} />,
    },
    {
      name: 'transport',
      title: '运输工单',
      right: transport.tab,
      panel: <TransportList counts={data?.transportWorkOrderStatistics} />,
    },
  ]
  return <OrderTabs tabs={tabs.filter(({ right }) => checkAuthority(right.value))} />
}
