import { deliveryWith } from '../../records/deliveries'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import type { Notice } from '../../records/notices'
import type { Key } from '../../store'

/** When a machine is planned to come, or its lease to end: its own date, else the notice's. */
export const dayOf = ({ deliveryDates, time }: Notice, machineId: Key) => deliveryDates[machineId] ?? time

/** When the last of a notice's machines is to come, or its lease to end. */
export const lastDayOf = (notice: Notice) =>
  notice.machineIds
    .map((id) => dayOf(notice, id))
    .sort()
    .at(-1) ?? notice.time

/** When the machine really came, or its lease ended, as soon as that is known. Excavators are rented by whole days. */
export const momentOf = (notice: Notice, machineId: Key) =>
  notice.merchantId === EXCAVATOR_MERCHANT
    ? dayOf(notice, machineId).slice(0, 10)
    : (deliveryWith(notice, machineId).leaseTime ?? dayOf(notice, machineId))
