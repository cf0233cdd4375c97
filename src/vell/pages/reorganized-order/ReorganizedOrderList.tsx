import { useAuth } from '@/components/business/session/useAuth'
import { Header } from '@/kit/Header'
import { useEvent } from '@/kit/hooks/useEvent'
import { useRequest } from '@/kit/hooks/useRequest'
import { Page } from '@/kit/Page'
import { Tabs } from '@/kit/Tabs'
import { Apis } from '@/services/apis'
import { constants } from '@/services/constants'
import { eventEmitter } from '@/services/events'
import { omega } from '@/services/omega'
import { useTicketActions } from './parts/useTicketActions'
import { ReorganizedOrderListTab } from './ReorganizedOrderListTab'

const { WAIT_DISPATCH, WAIT_HANDLE, HANDLED } = constants.reorganizedOrder.status

/** The machines that are being made ready, by how far they are. */
export default function ReorganizedOrderList() {
  const monitor = Boolean(useAuth().checkAuthority('REORGANIZED_ORDER_MONITOR'))
  const actions = useTicketActions()
  const { data: counts } = useRequest(Apis.reorganizedOrder.count, {
    reloadOn: ['refresh:count:reorganized-order'],
    isQuiet: true,
  })
  useEvent('H5_REFRESH_REORGANIZED_ORDER', () => {
    eventEmitter.emit('refresh:count:reorganized-order')
    eventEmitter.emit('refresh:list:reorganized-order')
  })

  const { waitDispatchCount, visibleWaitHandleCount, visibleHandledCount } = counts ?? {}
  const toDispatch = {
    title: '待分配',
    status: WAIT_DISPATCH,
    append: waitDispatchCount,
    umengKey: 'bus_roglist_tab1_ck',
  }
  const tabs = [
    ...(monitor ? [toDispatch] : []),
    {
      title: '待处理',
      status: WAIT_HANDLE,
      append: visibleWaitHandleCount,
      umengKey: 'bus_roglist_tab2_ck',
    },
    { title: '已完成', status: HANDLED, append: visibleHandledCount, umengKey: 'bus_roglist_tab3_ck' },
  ]
  return (
    <Page>
      <Header />
      <Tabs
        data={tabs}
        onChange={({ umengKey }) => omega.onEvent(umengKey)}
        renderPanel={({ item: { status } }) => (
          <ReorganizedOrderListTab status={status} monitor={monitor} actions={actions} />
        )}
      />
      {actions.sheets}
    </Page>
  )
}
