import dayjs from 'dayjs'
import { Refusal } from '../refusal'
import { cameToNothing, paidFor, prepaymentOf } from '../seed/funds'
import type { Order } from '../seed/orders'
import { DAY, today } from '../time'
import { dueFor } from './billing'

/** What the staff have to collect of a prepaid order, once its machines are due or have left. */
export function collectionOf(order: Order) {
  const owed = dueFor(order)
  const isRunning = order.status === 'COMPLETED_SIGN' && order.entryDate.slice(0, 10) <= today()
  return owed && (isRunning || order.status === 'END') ? { owed, isRunning } : undefined
}

/** The day until which what was paid ahead lasts. */
export function paidUntil(order: Order) {
  const days = dayjs(order.endDate).diff(order.entryDate, 'day')
  const paid = Math.floor((days * paidFor(order)) / prepaymentOf(order))
  return dayjs(order.entryDate).add(paid, 'day').format(DAY)
}

/** What was agreed to be paid ahead is collected once, whoever else collects it. */
export function allowPayment(order: Order) {
  if (cameToNothing(order)) throw new Refusal(400, '该订单已取消或已释放资金，不能收款')
  if (prepaymentOf(order) && !dueFor(order)) throw new Refusal(400, '该订单已付清，请勿重复收款')
}
