import { notices, type Notice } from '../seed/notices'
import { transports, transportsOf } from '../seed/transports'
import type { Key } from '../store'

/** One machine takes the place of another in a notice, on the same lorry and for the same day. */
export function swapMachine(notice: Notice, gone: Key, machineId: Key) {
  const idsFor = (ids: Key[]) => ids.map((id) => (id === gone ? machineId : id))
  const renewed = <Value>(byMachine: Record<string, Value>) =>
    Object.fromEntries(Object.entries(byMachine).map(([id, value]) => [id === gone ? machineId : id, value]))
  notices.update(notice, {
    machineIds: idsFor(notice.machineIds),
    deliveryDates: renewed(notice.deliveryDates),
    lineIds: notice.lineIds && renewed(notice.lineIds),
    ownVehicles: notice.ownVehicles && renewed(notice.ownVehicles),
  })
  for (const vehicle of transportsOf(notice.id)) {
    transports.update(vehicle, { machineIds: idsFor(vehicle.machineIds) })
  }
}
