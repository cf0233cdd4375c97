import { withdrawApprovals } from '../../records/approvals'
import { freeFunds } from '../../records/funds'
import { opportunities } from '../../records/opportunities'
import { orders, type Order } from '../../records/orders'

/** Cancels an order whose machines have not come yet, and its opportunity. */
export function cancelOrder(order: Order, cancelled: NonNullable<Order['cancelled']>) {
  freeFunds(order)
  withdrawApprovals(order)
  orders.update(order, { status: 'CANCEL', cancelled, staged: undefined, uploaded: undefined })
  opportunities.update(opportunities.get(order.opportunityId), { status: 'DEFEAT', defeated: cancelled })
}
