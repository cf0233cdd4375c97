import type { Call } from '../../endpoints'
import type { Authorizer } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { RecordForm } from '../../recordForm'
import { accounts } from '../../records/accounts'
import { orders, type Order } from '../../records/orders'
import type { Key } from '../../store'

type Answering = Pick<Order, 'salesId' | 'contact'>

/** Who answers for the store: the salesperson, unless another one is named. */
export const contactOf = ({ salesId, contact }: Answering) => contact ?? accounts.get(salesId)

/** Who stands in an order, as its form gets it with the order and sends it back. */
export const peopleForm = new RecordForm(
  orders,
  (order) => {
    const { name, phone } = contactOf(order)
    const authorizers = order.authorizerIds.map((id) => ({ id }))
    return { authorizers, partyAContacts: name, partyAPhone: phone }
  },
  (call: Call<'authorizers' | 'partyAContacts' | 'partyAPhone'>) => ({
    authorizerIds: listOf(call.data.authorizers as Authorizer[])
      .map(({ id }) => String(id) as Key)
      .sort(),
    contact: { name: call.text('partyAContacts'), phone: call.text('partyAPhone') },
  }),
  2,
)
