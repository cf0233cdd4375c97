import type { Caller } from '../caller'
import { machines } from '../seed/machines'
import { notices } from '../seed/notices'
import { transports } from '../seed/transports'

/** The machines that somebody may look up by number or code: his merchant's, and those of the notices for which he drives. */
export const machinesAtHand = (caller: Caller) => {
  const carried = caller
    .list(transports)
    .flatMap(({ noticeId }) => notices.get(noticeId).machineIds.map((id) => machines.get(id)))
  return [...new Set([...caller.list(machines), ...carried])]
}
