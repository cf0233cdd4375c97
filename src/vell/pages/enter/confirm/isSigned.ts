import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

const COMPLETE = 90

type Delivery = { isExit: boolean; noticeId: HeldId; deliveryTicketId: HeldId }

/** Whether the customer has signed for a delivery; without one, for any of the notice's. */
export async function isSigned({ isExit, noticeId, deliveryTicketId }: Delivery) {
  const notice = await Apis.enter.notice[isExit ? 'exitDetail' : 'detail']({ noticeId })
  const { deliveryOrderDetailVOList, exitWorkOrder, exitWorkOrders } = notice ?? {}
  const deliveries = [
    ...listOf(deliveryOrderDetailVOList).map((row) => ({ ...row, id: row.deliveryOrderId })),
    ...listOf([exitWorkOrder, ...listOf(exitWorkOrders)]).map((row) => ({
      ...row,
      id: row.deliveryTicketId,
    })),
  ]
  return deliveries.some(
    ({ id, confirmOrder }) =>
      confirmOrder?.status === COMPLETE && (!deliveryTicketId || isSameId(id, deliveryTicketId)),
  )
}
