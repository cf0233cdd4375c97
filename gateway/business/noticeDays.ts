import type { Notice } from '../seed/notices'
import type { Key } from '../store'

/** When a machine is planned to come, or its lease to end: its own date, else the notice's. */
export const dayOf = ({ deliveryDates, time }: Notice, machineId: Key) => deliveryDates[machineId] ?? time

/** When the last of a notice's machines is to come, or its lease to end. */
export const lastDayOf = (notice: Notice) =>
  notice.machineIds
    .map((id) => dayOf(notice, id))
    .sort()
    .at(-1) ?? notice.time
