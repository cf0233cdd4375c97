import dayjs from 'dayjs'
import { Refusal } from './refusal'
import { cameToNothing, owedFor } from './seed/funds'
import type { Order } from './seed/orders'

/** What the staff have to collect of an order's prepayment, once its machines are due or have left. */
export function collectionOf(order: Order) {
  const owed = owedFor(order)
  const isRunning = order.status === 'COMPLETED_SIGN' && dayjs().isAfter(order.entryDate)
  return owed && (isRunning || order.status === 'END') ? { owed, isRunning } : undefined
}

export function allowPayment(order: Order) {
  if (cameToNothing(order)) throw new Refusal(400, '该订单已取消或已释放资金，不能收款')
}
