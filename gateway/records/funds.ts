import { prepaymentOf } from '../business/orders/terms'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo } from '../time'
import type { RefundStatus } from './leads'
import { opportunities } from './opportunities'
import { isSigned, orders, type Order } from './orders'

/** Money that a customer has paid. It waits until it serves an order, unless it was paid for a site's bills. */
export type Fund = {
  id: Key
  merchantId: Key
  customerId: Key
  amount: number
  time: string
  way: string
  orderId?: Key
  projectId?: Key
  /** The transfer of which it is a part. */
  transferId?: Key
  /** Whether it goes back to who has paid it. */
  refund?: RefundStatus
}

/** Whether it was put on an order or a site. */
export const isUsed = ({ orderId, projectId }: Fund) => Boolean(orderId || projectId)

/** Whether it may still be used for an order, or go back. */
export const isFree = (fund: Fund) => !isUsed(fund) && (fund.refund ?? 20) === 20

const ways = ['银行转账', '微信支付', '对公转账']

/**
 * Which part was paid of what is due ahead: some who have signed still owe a bit, some others have paid already. Who
 * waits for his first machines has paid for them.
 */
function shareOf(order: Order, index: number) {
  if (!isSigned(order)) return index % 2 ? 0.5 : 0
  if (opportunities.get(order.opportunityId).isAwaitingEntry) return 1
  return index % 5 === 3 || index === 41 ? 0.6 : 1
}

export const funds = new Collection<Fund>(65001, ofMerchant, () =>
  orders.all().flatMap((order, index) => {
    const { id, merchantId, customerId } = order
    const orderId = isSigned(order) ? id : undefined
    const amount = Math.round(prepaymentOf(order) * shareOf(order, index)) / 100
    const paid = { time: daysAgo((index % 9) + 1, 10), way: ways[index % ways.length]! }
    return amount ? [{ ...paid, merchantId, customerId, amount, orderId }] : []
  }),
)

/** Whether an order was cancelled or released: money must not be put on it any more. */
export const cameToNothing = ({ status, isReleased }: Order) => status === 'CANCEL' || Boolean(isReleased)

/** What was paid for an order that comes to nothing waits for another one. */
export function freeFunds({ id }: Order) {
  for (const fund of funds.all()) if (fund.orderId === id) funds.update(fund, { orderId: undefined })
}
