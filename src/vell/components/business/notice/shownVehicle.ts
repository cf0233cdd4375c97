import type { HeldId, NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** The vehicle that was chosen, as the newest answer tells it. */
export const stillThere = (vehicles: NoticeVehicle[], choice?: NoticeVehicle) =>
  vehicles.find((vehicle) => isSameId(vehicle.transportWorkOrderCode, choice?.transportWorkOrderCode))

/**
 * The vehicle that the next change hits: the chosen one for as long as the notice has it, else the one that the screen was
 * opened for.
 */
export function shownVehicle(notice: NoticeTicket, choice?: NoticeVehicle, transportWorkOrderId?: HeldId) {
  const vehicles = listOf(notice.transportWorkOrderList)
  const asked = vehicles.find((vehicle) => isSameId(vehicle.transportWorkOrderId, transportWorkOrderId))
  return stillThere(vehicles, choice) ?? asked ?? vehicles[0]
}
