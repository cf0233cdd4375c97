import dayjs from 'dayjs'
import { owedFor } from './seed/funds'
import type { Order } from './seed/orders'

/** What the staff have to collect of an order's prepayment, once its machines are due or have left. */
export function collectionOf(order: Order) {
  const owed = owedFor(order)
  const isRunning = order.status === 'COMPLETED_SIGN' && dayjs().isAfter(order.entryDate)
  return owed && (isRunning || order.status === 'END') ? { owed, isRunning } : undefined
}
