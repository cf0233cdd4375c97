import { useRef } from 'react'
import { FilterBar } from '@/components/business/filter/FilterBar'
import { useSearchKey } from '@/components/business/filter/useSearchKey'
import { Card } from '@/kit/Card'
import { useEvent } from '@/kit/hooks/useEvent'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { View } from '@/kit/View'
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
  const list = useRef<ListHandle>(null)
  useEvent('refresh:list:reorganized-order', () => list.current?.refresh())
  const [searchKey, follow] = useSearchKey()

  const Footer = monitor ? ItemFooterMonitor : ItemFooter
  return (
    <View style="flex-1">
      <FilterBar
        searchable
        placeholder="可输入自编号、出厂编号、设备名称、二维码ID"
        onChange={(values) => follow(values)}
      />
      <List
        ref={list}
        query={{ status, searchKey }}
        onRequest={loadPage}
        keyExtractor={({ reorganizeTicketId }, index) => String(reorganizeTicketId ?? index)}
        renderItem={({ item }) => (
          <Card style="gap-12" onPress={() => open(item)}>
            <ItemBody ticket={item} />
            <Footer
              ticket={item}
              onTask={(task) => actions.begin(item, task)}
              onDispatch={() => actions.dispatch(item)}
            />
          </Card>
        )}
      />
    </View>
  )
}
