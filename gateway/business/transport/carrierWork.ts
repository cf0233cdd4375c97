import { LOGISTICS_STATUS } from '@/services/constants'
import type { Caller } from '../../caller'
import { notices } from '../../records/notices'
import { carrierOrders, transports, type CarrierOrder, type Transport } from '../../records/transports'
import { carrierStatus, listStatus, tripFor, tripWith } from './carriage'
import { routeOf, type Trip } from './stops'

/** Arrived, but the customer has not confirmed it. */
const isUnconfirmed = ({ noticeId }: CarrierOrder | Transport) => notices.get(noticeId).stage === 'confirm'

const { PENDING, PROCESSING, COMPLETED, UNCONFIRMED, CANCEL } = LOGISTICS_STATUS

/** A carrier order is on its way in several states. */
function tabOf(order: CarrierOrder) {
  const status = carrierStatus(order)
  return status === PENDING.value || status === COMPLETED.value || status === CANCEL.value
    ? status
    : PROCESSING.value
}

/** What nobody has begun yet starts with what is due first, everything else with the newest. */
function inTurn<Row>(rows: Row[], tab: string, tripOf: (row: Row) => Trip) {
  if (tab !== PENDING.value) return rows.toReversed()
  const dueAt = new Map(rows.map((row) => [row, routeOf(tripOf(row)).loadingInfo.loadingTime]))
  return rows.toSorted((one, other) => dueAt.get(one)!.localeCompare(dueAt.get(other)!))
}

/** The carrier orders of a tab; all of them for a tab that there is not. */
export function carrierOrdersOf(caller: Caller, tab: string) {
  const own = caller
    .list(carrierOrders)
    .filter((order) => !tab || (tab === UNCONFIRMED.value ? isUnconfirmed(order) : tabOf(order) === tab))
  return inTurn(own, tab, tripFor)
}

/** The same for vehicles. A dispatcher follows all of them, a driver his own. */
export function transportsIn(caller: Caller, tab: string) {
  const { id, role } = caller.account
  const isIn = (row: Transport) =>
    tab === UNCONFIRMED.value
      ? row.stage !== 'CANCEL' && isUnconfirmed(row)
      : listStatus(notices.get(row.noticeId), row) === tab
  const own = caller
    .list(transports)
    .filter((row) => (role !== 'driver' || row.driverId === id) && (!tab || isIn(row)))
  return inTurn(own, tab, tripWith)
}

/** How many vehicles each tab holds. */
export function transportCounts(caller: Caller) {
  const count = ({ value }: { value: string }) => transportsIn(caller, value).length
  return {
    pendingTransportWorkOrderCount: count(PENDING),
    processingTransportWorkOrderCount: count(PROCESSING),
    completedTransportWorkOrderCount: count(COMPLETED),
    unconfirmedTransportWorkOrderCount: count(UNCONFIRMED),
    canceledTransportWorkOrderCount: count(CANCEL),
  }
}
