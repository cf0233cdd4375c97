import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { loadNotice } from '../loadNotice'
import type { Delivery } from '../loadNotice'

const COMPLETE = 90

/** Whether the customer has signed for a delivery; without one, for any of the notice's. */
export async function isSigned({ deliveryTicketId, ...notice }: Delivery) {
  const { deliveryOrderDetailVOList, exitWorkOrder, exitWorkOrders } = (await loadNotice(notice)) ?? {}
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
