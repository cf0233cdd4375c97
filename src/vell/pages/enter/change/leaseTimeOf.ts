import type { HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { loadNotice } from '../loadNotice'
import type { Delivery } from '../loadNotice'

/** When the lease of a delivery's machines began, or ended, as its notice says now. */
export async function leaseTimeOf({ isExit, noticeId, deliveryTicketId }: Delivery) {
  const notice = await loadNotice({ isExit, noticeId })
  const { transportWorkOrderList, noticeTicketOrderDevices, exitWorkOrder } = notice ?? {}
  const isOwn = (row?: { deliveryTicketId?: HeldId } | null) =>
    isSameId(row?.deliveryTicketId, deliveryTicketId)
  const own = [...listOf(transportWorkOrderList), ...listOf(noticeTicketOrderDevices)].find(isOwn)
  if (!isExit) return own?.leaseBeginTime
  return own?.leaseEndTime ?? (isOwn(exitWorkOrder) ? exitWorkOrder?.leaseEndTime : undefined)
}
