import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

type Delivery = { isExit: boolean; noticeId: HeldId; deliveryTicketId: HeldId }

/** When the lease of a delivery's machines began, or ended, as its notice says now. */
export async function leaseTimeOf({ isExit, noticeId, deliveryTicketId }: Delivery) {
  const notice = await Apis.enter.notice[isExit ? 'exitDetail' : 'detail']({ noticeId })
  const { transportWorkOrderList, noticeTicketOrderDevices, exitWorkOrder } = notice ?? {}
  const isOwn = (row?: { deliveryTicketId?: HeldId } | null) =>
    isSameId(row?.deliveryTicketId, deliveryTicketId)
  const own = [...listOf(transportWorkOrderList), ...listOf(noticeTicketOrderDevices)].find(isOwn)
  if (!isExit) return own?.leaseBeginTime
  return own?.leaseEndTime ?? (isOwn(exitWorkOrder) ? exitWorkOrder?.leaseEndTime : undefined)
}
