import type { Caller } from '../caller'
import { machines } from '../seed/machines'
import { transports } from '../seed/transports'

/** The machines that somebody may look up by number or code: his merchant's, and those that he carries. */
export const machinesAtHand = (caller: Caller) => {
  const carried = caller
    .list(transports)
    .flatMap(({ machineIds }) => machineIds.map((id) => machines.get(id)))
  return [...new Set([...caller.list(machines), ...carried])]
}
