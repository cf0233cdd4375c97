import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { notices, type Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import type { Key } from '../../store'
import { today } from '../../time'
import { leasesOf } from './leases'
import { dayOf } from './noticeDays'

/**
 * A machine may be delivered while its order runs, and leave from its delivery on; some notices were planned a little
 * beside that.
 */
export function leasePeriod(notice: Notice, machineId: Key) {
  const order = orders.get(notice.orderId)
  const left = leasesOf(order).find(({ exit, ...own }) => exit === notice && own.machineId === machineId)
  const days = [left?.begin ?? order.entryDate, notice.time, order.endDate]
    .map((moment) => moment.slice(0, 10))
    .sort()
  return { first: days[0] ?? '', last: days[2] ?? '' }
}

/** A machine's work for an order, as the bills know it. */
export const serviceOrderId = ({ id }: Notice, machineId: Key) => `${id}-${machineId}`

/** The work that was named, if it is the caller's. */
export function serviceOf(call: Call<'serviceOrderId'>) {
  const [noticeId, sent] = call.need('serviceOrderId').split('-')
  const notice = call.find(notices, noticeId)
  const machineId = notice?.machineIds.find((id) => id === sent)
  if (!notice || !machineId) throw new Refusal(404, '服务单不存在')
  return { notice, machineId }
}

/** Whether the days that a machine has worked are in a bill. */
export function billingOf(notice: Notice, machineId: Key) {
  const hasBilling = dayOf(notice, machineId) < today()
  return { hasBilling, hasConfirmed: hasBilling && notice.stage === 'done' }
}

/** What may be changed of a machine's lease. */
export function changeDay(notice: Notice, machineId: Key, day: string, word: string) {
  const { first, last } = leasePeriod(notice, machineId)
  if (notice.stage === 'done' || notice.stage === 'cancelled')
    throw new Refusal(400, `该通知单已结束，不可修改${word}`)
  if (day < first || day > last) throw new Refusal(400, `${word}须在租期内`)
  notice.deliveryDates[machineId] = day
}
