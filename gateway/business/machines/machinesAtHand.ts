import type { Caller } from '../../caller'
import { machines, type Machine } from '../../records/machines'
import { notices } from '../../records/notices'
import { transports } from '../../records/transports'

/**
 * The machines that somebody may look up by number or code: his merchant's, and those of the notices for which he drives.
 * A customer may give back others than were planned.
 */
export const machinesAtHand = (caller: Caller) => {
  const carried = caller.list(transports).flatMap(({ noticeId }) => {
    const { kind, orderId, machineIds } = notices.get(noticeId)
    const isOnSite = (machine: Machine) => kind === 'EXIT_NOTICE' && machine.orderId === orderId
    return machines.all().filter((machine) => machineIds.includes(machine.id) || isOnSite(machine))
  })
  return [...new Set([...caller.list(machines), ...carried])]
}
