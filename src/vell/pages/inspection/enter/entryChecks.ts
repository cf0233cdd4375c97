import { isInspected } from '@/components/business/inspection/DeviceCardEnter'
import { stillThere } from '@/components/business/notice/shownVehicle'
import type { HeldId, NoticeDeviceLine, NoticeVehicle } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

const doneTexts = new Map([
  ['CHECKED', '验机完成'],
  ['COMPLETED', '验机完成'],
  ['FINISHED', '进场完成'],
])

/** The text for a vehicle whose machines are all inspected; undefined before. */
export const doneText = ({ status }: NoticeVehicle) => doneTexts.get(status ?? '')

export const isOnItsWay = ({ status }: NoticeVehicle) => status === 'PENDING' || status === 'PROCESSING'

export const canBeInspected = ({ status }: NoticeVehicle) => status === 'ARRIVE_UNLOAD'

/** The chosen vehicle until it is inspected, else the one that the user comes for, else one that waits for him. */
export function vehicleToShow(vehicles: NoticeVehicle[], code?: string | null, choice?: NoticeVehicle) {
  const chosen = stillThere(vehicles, choice)
  const wasWaiting = choice && canBeInspected(choice)
  if (chosen && (canBeInspected(chosen) || !wasWaiting)) return chosen
  const wanted = code
    ? vehicles.find(({ transportWorkOrderCode }) => transportWorkOrderCode === code)
    : vehicles.find(canBeInspected)
  return wanted ?? vehicles[0]
}

export const isChecked = (lines: NoticeDeviceLine[], id: HeldId) =>
  lines
    .flatMap(({ deviceInstanceList }) => listOf(deviceInstanceList))
    .some((machine) => isSameId(machine.deviceInstanceId, id) && isInspected(machine))

/** The lines with one machine marked as scanned. */
export const withScanned = (lines: NoticeDeviceLine[] | null | undefined, id: HeldId) =>
  listOf(lines).map((line) => ({
    ...line,
    deviceInstanceList: listOf(line.deviceInstanceList).map((machine) =>
      isSameId(machine.deviceInstanceId, id) ? { ...machine, checking: true } : machine,
    ),
  }))
