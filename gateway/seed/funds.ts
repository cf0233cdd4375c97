import { money } from '@/services/money'
import { rentOf } from '../business/rentOf'
import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo } from '../time'
import { opportunities } from './opportunities'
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
}

/** Whether it may still be used for an order. */
export const isFree = ({ orderId, projectId }: Fund) => !orderId && !projectId

const termsOf = ({ opportunityId }: Order) => opportunities.get(opportunityId).terms

/** What it costs to bring the machines and fetch them. */
export const freightOf = (order: Order) => Number(termsOf(order).logisticFee ?? 0)

/** What an order is expected to cost: the whole rent and the freight. */
export const costOf = (order: Order) => rentOf(order.lines) + freightOf(order)

/** The part of an order's cost that has to be paid before the machines come. */
export const prepaymentOf = (order: Order) =>
  termsOf(order).settlementTerm?.settlementPaymentType === 'FULL_PREPAY' ? costOf(order) : 0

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
    const whole = prepaymentOf(order)
    if (status === 'COMPLETED_SIGN' || status === 'END') {
      // One order in five still owes a part, as does each whose machines are yet to come.
      return [
        { ...fund, orderId: id, amount: index % 5 === 3 || index === 41 ? Math.round(whole * 0.6) : whole },
      ]
    }
    return index % 2 ? [{ ...fund, amount: Math.round(whole / 2) }] : []
  }),
)

export const paidFor = ({ id }: Order) =>
  Number(money.add(...funds.all().map(({ orderId, amount }) => (orderId === id ? amount : 0))))

/** Whether an order was cancelled or released: money must not be put on it any more. */
export const cameToNothing = ({ status, isReleased }: Order) => status === 'CANCEL' || Boolean(isReleased)

/** What is still to be paid ahead. */
export const owedFor = (order: Order) =>
  cameToNothing(order) ? 0 : Math.max(Number(money.subtract(prepaymentOf(order), paidFor(order))), 0)

/** What was paid for an order that comes to nothing waits for another one. */
export function freeFunds({ id }: Order) {
  for (const fund of funds.all()) if (fund.orderId === id) funds.update(fund, { orderId: undefined })
}
