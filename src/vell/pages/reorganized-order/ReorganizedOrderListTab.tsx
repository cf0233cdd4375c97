import { FilteredList } from '@/components/business/filter/FilteredList'
import { Card } from '@/kit/Card'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import type { ReorganizeTicket } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { omega } from '@/services/omega'
import { ItemBody } from './parts/ItemBody'
import { ItemFooter } from './parts/ItemFooter'
import { ItemFooterMonitor } from './parts/ItemFooterMonitor'
import type { TicketActions } from './parts/useTicketActions'

const loadPage = pagesOf((query: { status: string; searchKey?: string }) => {
  if (query.searchKey) omega.onEvent('pwo_search_CK', { keyword: query.searchKey })
  return Apis.reorganizedOrder.list(query)
})

function open({ reorganizeTicketId }: ReorganizeTicket) {
  omega.onEvent('bus_roglist_cardlist_ck')
  return navigate('/reorganized-order/detail', { reorganizeTicketId })
}

type Props = {
  status: string
  /** The user oversees everybody's tickets. */
  monitor: boolean
  actions: TicketActions
}

/** The tickets of one status. */
export function ReorganizedOrderListTab({ status, monitor, actions }: Props) {
  const Footer = monitor ? ItemFooterMonitor : ItemFooter
  return (
    <FilteredList
      placeholder="可输入自编号、出厂编号、设备名称、二维码ID"
      minimum={3}
      query={({ keyword }) => ({ status, searchKey: keyword?.value.trim() || undefined })}
      onRequest={loadPage}
      reloadOn={['refresh:list:reorganized-order']}
      idOf={({ reorganizeTicketId }) => reorganizeTicketId}
      renderRow={(ticket) => (
        <Card style="gap-12" onPress={() => open(ticket)}>
          <ItemBody ticket={ticket} />
          <Footer
            ticket={ticket}
            onTask={(task) => actions.begin(ticket, task)}
            onDispatch={() => actions.dispatch(ticket)}
          />
        </Card>
      )}
    />
  )
}
