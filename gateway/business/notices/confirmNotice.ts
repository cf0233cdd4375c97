import { Refusal } from '../../refusal'
import {
  deliveries,
  deliveriesOf,
  machinesOf,
  type Confirmation,
  type Delivery,
} from '../../records/deliveries'
import { machines } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import { orders, type Order } from '../../records/orders'
import { now } from '../../time'
import { transferOwed } from '../money/transferOwed'
import { leasesOf } from './leases'
import { isHandedOver } from './noticeRecord'
import { returningOf } from '../machines/warehouseMoves'

/** What the customer has to confirm: deliveries whose machines were all handed over, and on which he has not agreed yet. */
export function toConfirm(notice: Notice, held = deliveriesOf(notice)) {
  if (notice.stage === 'cancelled') return []
  return held.filter((delivery) => {
    const own = machinesOf(notice, delivery)
    return !delivery.confirmation && own.length > 0 && own.every((id) => isHandedOver(notice, id))
  })
}

/** Refuses to ask a customer who has confirmed, or has nothing to confirm any more. */
export function allowAsking({ stage }: Notice) {
  if (stage === 'cancelled') throw new Refusal(400, '通知已取消，无需确认')
  if (stage === 'done') throw new Refusal(400, '客户已确认，请勿重复发送')
}

/** An order ends with its last machine: all that were wanted have come and gone again, and nothing else is planned. */
function endWithLast(order: Order) {
  const isOpen = notices
    .all()
    .some(({ orderId, stage }) => orderId === order.id && stage !== 'done' && stage !== 'cancelled')
  const leases = leasesOf(order)
  const wanted = order.lines.reduce((sum, { num }) => sum + num, 0)
  if (!isOpen && leases.length >= wanted && leases.every(({ exit }) => exit)) {
    orders.update(order, { status: 'END' })
  }
}

/** With the last delivery the notice is done; machines that came to a site serve from then on. */
export function confirmNotice(notice: Notice, held: Delivery[], confirmation: Confirmation) {
  for (const delivery of held) {
    deliveries.update(delivery, { confirmation, leaseTime: delivery.leaseTime ?? now() })
  }
  // A carrier may have yet to send for what stands in another warehouse.
  const isAllThere = notice.machineIds.every((id) => isHandedOver(notice, id))
  if (!isAllThere || !deliveriesOf(notice).every((delivery) => delivery.confirmation)) return
  notice.stage = 'done'
  if (notice.kind === 'EXIT_NOTICE') {
    const returning = returningOf(notice)
    // What stays on the site can be rented again from there.
    for (const id of notice.machineIds.filter((one) => !returning.includes(one)))
      machines.update(machines.get(id), { status: 'leaveUnused', orderId: undefined })
    endWithLast(orders.get(notice.orderId))
  } else for (const id of notice.machineIds) machines.get(id).status = 'inService'
  transferOwed(orders.get(notice.orderId))
}
