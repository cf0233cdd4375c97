import { useRef } from 'react'
import { useReloadOnFocus } from '@/components/business/hooks/useReloadOnFocus'
import { List } from '@/kit/List'
import type { ListHandle } from '@/kit/List'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import { FulfillmentCard } from './FulfillmentCard'
import { stampedPages } from './stampedPages'

const states = {
  IN_SERVICE: { stamp: 'tabInServiceOnFocusTimestamp', point: 'rizad_orderhome_inservice_ing_sw' },
  EXITED: { stamp: 'tabExitedFocusTimestamp', point: 'rizad_orderhome_inservice_over_sw' },
} as const

/** The machines in service, or those that were. */
export function FulfillmentListTabView({ status }: { status: string }) {
  const list = useRef<ListHandle>(null)
  const { stamp, point } = states[status === 'EXITED' ? status : 'IN_SERVICE']
  useReloadOnFocus(stamp, () => {
    omega.onEvent(point)
    list.current?.reload()
  })
  return (
    <List
      ref={list}
      style="flex-1"
      query={{ status }}
      onRequest={stampedPages(Apis.order.fulfillment.list, stamp)}
      keyExtractor={({ id }, index) => String(id ?? index)}
      renderItem={({ item }) => <FulfillmentCard order={item} />}
    />
  )
}
