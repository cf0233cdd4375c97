import type { TransportWorkOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { isExitOf } from './stages'

/** A machine's states from its first inspection on. */
const exitStates = ['EXIT_CHECKED', 'EXITED']
const entryStates = ['ENTER_WAIT_CHECK', 'ENTER_CHECKED', 'IN_SERVICE', 'PAUSE', ...exitStates]

/** Whether a driver who stands in for the store sees the machines that he has inspected. */
export function isInspectedView(detail: TransportWorkOrder) {
  const stage = detail.stage ?? ''
  if (!detail.driverDelivery) return false
  return isExitOf(detail) ? stage !== 'PENDING' : ['ARRIVE_UNLOAD_CLOCKED', 'COMPLETED'].includes(stage)
}

export function inspectedRows(detail: TransportWorkOrder) {
  const states = isExitOf(detail) ? exitStates : entryStates
  return listOf(detail.deviceCustomerSellItems).map((line) => ({
    line,
    rows: listOf(line.deviceInstances).filter(({ status }) => states.includes(status ?? '')),
  }))
}
