import dayjs from 'dayjs'
import { Refusal } from './refusal'
import { owedFor } from './seed/funds'
import type { Order } from './seed/orders'

/** What the staff have to collect of an order's prepayment, once its machines are due or have left. */
export function collectionOf(order: Order) {
  const owed = owedFor(order)
  const isRunning = order.status === 'COMPLETED_SIGN' && dayjs().isAfter(order.entryDate)
  return owed && (isRunning || order.status === 'END') ? { owed, isRunning } : undefined
}

/** Money that is put on an order that came to nothing would be lost. */
export function allowPayment({ status, isReleased }: Order) {
  if (status === 'CANCEL' || isReleased) throw new Refusal(400, '该订单已取消或已释放资金，不能收款')
}
