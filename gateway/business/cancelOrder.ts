import { freeFunds } from '../seed/funds'
import { opportunities } from '../seed/opportunities'
import { orders, type Order } from '../seed/orders'

/** Ends an order before its machines have come, and the opportunity with it. */
export function cancelOrder(order: Order, cancelled: NonNullable<Order['cancelled']>) {
  freeFunds(order)
  orders.update(order, { status: 'CANCEL', cancelled, staged: undefined })
  opportunities.update(opportunities.get(order.opportunityId), { status: 'DEFEAT', defeated: cancelled })
}
