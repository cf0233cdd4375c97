import type { HeldId, LentDevice } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'

export const holds = (devices: readonly { deviceInstanceId?: HeldId }[], { deviceInstanceId }: LentDevice) =>
  devices.some((device) => isSameId(device.deviceInstanceId, deviceInstanceId))

/** Ticks a machine or takes its tick away; nothing when there is no room for one more. */
export function toggled(chosen: readonly LentDevice[], device: LentDevice, room: number) {
  if (holds(chosen, device)) {
    return chosen.filter(({ deviceInstanceId }) => !isSameId(deviceInstanceId, device.deviceInstanceId))
  }
  return chosen.length < room ? [...chosen, device] : undefined
}

/** The choice without machines that are no longer offered. An empty offer changes nothing. */
export const stillOffered = (chosen: readonly LentDevice[], offered: readonly LentDevice[]) =>
  offered.length ? chosen.filter((device) => holds(offered, device)) : chosen
