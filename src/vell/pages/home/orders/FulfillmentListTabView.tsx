import { List } from '@/kit/List'
import { pagesOf } from '@/kit/pagesOf'
import { Apis } from '@/services/apis'
import { omega } from '@/services/omega'
import { FulfillmentCard } from './FulfillmentCard'

const loadPage = pagesOf(Apis.order.fulfillment.list)

/** The machines in service, or those that were. */
export const FulfillmentListTabView = ({ status }: { status: string }) => (
  <List
    style="flex-1"
    query={{ status }}
    onRequest={loadPage}
    staysFresh={() =>
      omega.onEvent(
        status === 'EXITED' ? 'rizad_orderhome_inservice_over_sw' : 'rizad_orderhome_inservice_ing_sw',
      )
    }
    keyExtractor={({ id }, index) => String(id ?? index)}
    renderItem={({ item }) => <FulfillmentCard order={item} />}
  />
)
