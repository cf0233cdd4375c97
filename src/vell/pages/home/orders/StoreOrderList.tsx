import { useState } from 'react'
import { useAuth } from '@/components/business/session/useAuth'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { SignOrderList } from '@/pages/league-order'
import { EnterExitNoticeList } from '@/pages/order'
import { Apis } from '@/services/apis'
import { AUTH } from '@/services/constants/authority'
import { numberOf } from '@/services/numberOf'
import { FulfillmentList } from './FulfillmentList'
import { OrderTabs } from './OrderTabs'

/** A count that the answer leaves out is 0. An empty answer counts as a failure, so that the last counts stay. */
async function countServing() {
  const counts = await Apis.order.tabCount()
  if (!counts) throw new Error()
  return counts.servicingTabCountVo ?? {}
}

/** A store's orders, what comes to the sites and leaves them, and what works there. */
export default function StoreOrderList() {
  const { checkAuthority } = useAuth()
  const [orderCount, setOrderCount] = useState<number>()
  const { data: serving } = useRequest(countServing, {
    refreshOnWindowFocus: true,
    reloadOn: ['refresh:list:order'],
    isQuiet: true,
  })
  useEvent('refresh:order-list:count', (orders) => setOrderCount(orders.count))

  const { order, notice, serving: service } = AUTH.order
  const tabs = [
    {
      name: 'order',
      title: '签约订单',
      right: order.tab,
      append: orderCount,
      panel: <SignOrderList />,
    },
    {
      name: 'enter',
      title: '进场',
      right: notice.tab,
      panel: <EnterExitNoticeList params={{ noticeType: 'ENTER_NOTICE' }} />,
    },
    {
      name: 'exit',
      title: '退场',
      right: notice.tab,
      panel: <EnterExitNoticeList params={{ noticeType: 'EXIT_NOTICE' }} />,
    },
    {
      name: 'serving',
      title: '服务中',
      right: service.tab,
      append: serving && numberOf(serving.allCount),
      panel: <FulfillmentList counts={serving} />,
    },
  ]
  return <OrderTabs tabs={tabs.filter(({ right }) => checkAuthority(right.value))} />
}
