// Money of customers that serves nothing any more: it can pay for another order, or go back to them.
import { funds, isFree, type Fund } from '../../records/funds'
import { orders } from '../../records/orders'
import { partOf, type Key } from '../../store'
import { leftOn, ledgerOf } from './reckoning'
import { cents } from './rent'

/** Each payment to a merchant with what is free of it, in cents. */
export function freeMoney(merchantId: Key, customerId?: Key) {
  const isWanted = (row: { customerId: Key }) => !customerId || row.customerId === customerId
  const ended = partOf(orders, merchantId).filter((order) => order.status === 'END' && isWanted(order))
  const sites = new Map(ended.map((order) => [`${order.projectId}-${order.customerId}`, order]))
  const unused = partOf(funds, merchantId).filter((fund) => isFree(fund) && isWanted(fund))
  return [
    ...unused.map((fund) => ({ fund, amount: cents(fund.amount) })),
    ...[...sites.values()].flatMap((order) => leftOn(ledgerOf(order))),
  ]
}

/** Puts a part of a payment elsewhere. The rest stays what it was. */
export function moveMoney(fund: Fund, amount: number, to: Pick<Fund, 'orderId' | 'refund'>) {
  const target = { orderId: undefined, projectId: undefined, ...to }
  const rest = cents(fund.amount) - amount
  if (!rest) return funds.update(fund, target)
  funds.update(fund, { amount: rest / 100 })
  return funds.add({ ...fund, ...target, id: undefined, amount: amount / 100 })
}
