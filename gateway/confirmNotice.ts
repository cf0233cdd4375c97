import { isInspected } from './noticeRecord'
import { deliveriesOf, type Confirmation, type Delivery } from './seed/deliveries'
import { machines } from './seed/machines'
import type { Notice } from './seed/notices'
import { now } from './time'

/** Whether the customer has something to confirm: machines that were looked over, and on which he has not agreed yet. */
export const awaitsConfirmation = (notice: Notice, held = deliveriesOf(notice)) =>
  notice.stage !== 'cancelled' &&
  held.some(({ confirmation }) => !confirmation) &&
  notice.machineIds.some((id) => isInspected(notice, id))

/** With the last delivery the notice is done; machines that came to a site serve from then on. */
export function confirmNotice(notice: Notice, held: Delivery[], confirmation: Confirmation) {
  for (const delivery of held) {
    Object.assign(delivery, { confirmation, leaseTime: delivery.leaseTime ?? now() })
  }
  if (!deliveriesOf(notice).every((delivery) => delivery.confirmation)) return
  notice.stage = 'done'
  if (notice.kind === 'ENTER_NOTICE')
    for (const id of notice.machineIds) machines.get(id).status = 'inService'
}
