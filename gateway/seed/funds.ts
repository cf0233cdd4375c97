import { prepaymentOf } from '../business/terms'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo } from '../time'
import type { RefundStatus } from './leads'
import { orders, type Order } from './orders'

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

export const funds = new Collection<Fund>(65001, ofMerchant, () =>
  orders.all().flatMap((order, index) => {
    const { id, merchantId, customerId, status } = order
    const fund = {
      merchantId,
      customerId,
      time: daysAgo((index % 9) + 1, 10),
      way: ways[index % ways.length]!,
    }
    const whole = prepaymentOf(order) / 100
    if (status === 'COMPLETED_SIGN' || status === 'END') {
      // One order in five still owes a part, as does each whose machines are yet to come.
      return [
        { ...fund, orderId: id, amount: index % 5 === 3 || index === 41 ? Math.round(whole * 0.6) : whole },
      ]
    }
    return index % 2 ? [{ ...fund, amount: Math.round(whole / 2) }] : []
  }),
)

/** Whether an order was cancelled or released: money must not be put on it any more. */
export const cameToNothing = ({ status, isReleased }: Order) => status === 'CANCEL' || Boolean(isReleased)

/** What was paid for an order that comes to nothing waits for another one. */
export function freeFunds({ id }: Order) {
  for (const fund of funds.all()) if (fund.orderId === id) funds.update(fund, { orderId: undefined })
}
