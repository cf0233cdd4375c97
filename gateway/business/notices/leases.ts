import { notices, type Notice } from '../../records/notices'
import type { Order } from '../../records/orders'
import type { Key } from '../../store'
import { lineWith } from '../orders/agreement'
import { momentOf } from './noticeDays'
import { isHandedOver } from './noticeRecord'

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

/** The leases of all machines that the customer has taken over, also of those that have left. */
export function leasesOf(order: Order): Lease[] {
  const own = notices.all().filter(({ orderId, stage }) => orderId === order.id && stage !== 'cancelled')
  return own.flatMap((entry, index) => {
    if (entry.kind !== 'ENTER_NOTICE' || entry.stage !== 'done') return []
    // A machine may come back on the day on which it has left: its exit is the first that was launched since.
    const exits = own.slice(index).filter(({ kind }) => kind === 'EXIT_NOTICE')
    return entry.machineIds.map((machineId) => {
      const exit = exits.find(({ machineIds }) => machineIds.includes(machineId))
      const begin = momentOf(entry, machineId)
      return { order, machineId, entry, begin, exit, end: exit && momentOf(exit, machineId) }
    })
  })
}

/** The line by which a machine is rented that has come for an order. */
export function lineOf(order: Order, machineId: Key) {
  const lease = leasesOf(order).findLast((row) => row.machineId === machineId)
  return lease && lineWith(order, lease.entry, machineId)
}

/** Entries that the customer has yet to sign for. */
export const comingTo = (order: Order) =>
  notices
    .all()
    .filter(
      ({ orderId, kind, stage }) =>
        orderId === order.id && kind === 'ENTER_NOTICE' && stage !== 'done' && stage !== 'cancelled',
    )

/** The machine has left the site, or only waits there for its lorry. */
export const isOver = ({ exit, machineId }: Lease) => Boolean(exit && isHandedOver(exit, machineId))
