import type { HeldId, NoticeTicket } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** The vehicle that shows first: the one that the screen was opened for. */
export function firstVehicle(notice: NoticeTicket, transportWorkOrderId?: HeldId) {
  const vehicles = listOf(notice.transportWorkOrderList)
  const asked = vehicles.find((vehicle) => isSameId(vehicle.transportWorkOrderId, transportWorkOrderId))
  return (asked ?? vehicles[0])?.transportWorkOrderCode
}
