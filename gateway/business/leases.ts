import { deliveryWith } from '../seed/deliveries'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { notices, type Notice } from '../seed/notices'
import type { Order } from '../seed/orders'
import type { Key } from '../store'
import { isInspected } from './noticeRecord'

/** A machine's time on a customer's site. */
export type Lease = {
  order: Order
  machineId: Key
  entry: Notice
  begin: string
  /** What is to take it away, or has done so. */
  exit?: Notice
  end?: string
}

/** A machine pays for half of the day on which it comes or leaves between these hours. */
export const halfDay = { from: '10:00', until: '15:00' }

/** When a machine is planned to come, or its lease to end: its own date, else the notice's. */
export const dayOf = ({ deliveryDates, time }: Notice, machineId: Key) => deliveryDates[machineId] ?? time

/** When the machine really came, or its lease ended, as soon as that is known. Excavators are rented by whole days. */
const momentOf = (notice: Notice, machineId: Key) =>
  notice.merchantId === EXCAVATOR_MERCHANT
    ? dayOf(notice, machineId).slice(0, 10)
    : (deliveryWith(notice, machineId).leaseTime ?? dayOf(notice, machineId))

/** The leases of all machines that the customer has taken over, also of those that have left. */
export function leasesOf(order: Order): Lease[] {
  const own = notices.all().filter(({ orderId }) => orderId === order.id)
  const exits = own.filter(({ kind, stage }) => kind === 'EXIT_NOTICE' && stage !== 'cancelled')
  return own
    .filter(({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'done')
    .flatMap((entry) =>
      entry.machineIds.map((machineId) => {
        const begin = momentOf(entry, machineId)
        const exit = exits.find(
          (row) =>
            row.machineIds.includes(machineId) && momentOf(row, machineId).slice(0, 10) >= begin.slice(0, 10),
        )
        return { order, machineId, entry, begin, exit, end: exit && momentOf(exit, machineId) }
      }),
    )
}

/** Entries that the customer has yet to sign for. */
export const comingTo = (order: Order) =>
  notices
    .all()
    .filter(
      ({ orderId, kind, stage }) =>
        orderId === order.id && kind === 'ENTER_NOTICE' && stage !== 'done' && stage !== 'cancelled',
    )

/** The machine has left the site. */
export const isOver = ({ exit, machineId }: Lease) => Boolean(exit && isInspected(exit, machineId))
