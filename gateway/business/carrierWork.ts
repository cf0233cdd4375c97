import { LOGISTICS_STATUS } from '@/services/constants'
import type { Caller } from '../caller'
import { notices } from '../seed/notices'
import { carrierOrders, transports, type CarrierOrder, type Transport } from '../seed/transports'
import { carrierStatus, listStatus } from './carriage'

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

/** The carrier orders of a tab, the newest first; all of them for a tab that there is not. */
export function carrierOrdersOf(caller: Caller, tab: string) {
  const own = caller.list(carrierOrders).toReversed()
  if (tab === UNCONFIRMED.value) return own.filter(isUnconfirmed)
  return own.filter((order) => !tab || tabOf(order) === tab)
}

/** The same for vehicles. A dispatcher follows all of them, a driver his own. */
export function transportsIn(caller: Caller, tab: string) {
  const { id, role } = caller.account
  const own = caller
    .list(transports)
    .filter(({ driverId }) => role !== 'driver' || driverId === id)
    .toReversed()
  if (tab === UNCONFIRMED.value) return own.filter((row) => row.stage !== 'CANCEL' && isUnconfirmed(row))
  return own.filter((transport) => !tab || listStatus(notices.get(transport.noticeId), transport) === tab)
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
