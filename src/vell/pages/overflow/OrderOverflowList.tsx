import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import type { OverflowOrderCounts } from '@/services/apis/types'
import { OverflowSignOrderList } from './OverflowSignOrderList'

type Tab = { name: string; title: string; count: keyof OverflowOrderCounts; statuses: string[] }

const tabs: Tab[] = [
  {
    name: 'order_all',
    title: '全部',
    count: 'orderCount',
    statuses: ['WAIT_MERCHANT_SIGN', 'WAIT_SIGN', 'COMPLETED_SIGN', 'END'],
  },
  {
    name: 'order_unsigned',
    title: '待签约',
    count: 'waitSignOrderCount',
    statuses: ['WAIT_MERCHANT_SIGN', 'WAIT_SIGN'],
  },
  { name: 'order_signed', title: '已签约', count: 'signOrderCount', statuses: ['COMPLETED_SIGN'] },
  { name: 'order_completed', title: '已结束', count: 'endOrderCount', statuses: ['END'] },
]

/** The orders that the platform has handed over to the merchant. */
export default function OrderOverflowList() {
  const { data, refresh } = useRequest(Apis.merchant.order.tab, { manual: true })
  // When one list has loaded anew, the counts of all tabs may have changed.
  useEvent('overflow-refresh:order-list:count', refresh)

  return (
    <Page>
      <Header />
      <Tabs
        data={tabs.map((tab) => ({ ...tab, append: data?.[tab.count] ?? 0 }))}
        renderPanel={({ item }) => <OverflowSignOrderList statusList={item.statuses} />}
      />
    </Page>
  )
}
