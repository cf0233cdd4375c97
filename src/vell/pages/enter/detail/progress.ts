import type { NoticeTicket, NoticeVehicle } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

const { PLATFORM, MERCHANT, SELF_PICKUP } = LOGISTICS_METHODS

/** The code of every delivery that comes without a carrier's vehicle. */
const WITHOUT_VEHICLE = 'SELF_PICKUP'

/** What a delivery by vehicle is called. */
const VEHICLE = 'TRANSPORT_WORK_ORDER'

export const isCarried = ({ logisticsMethods }: NoticeTicket) => logisticsMethods === PLATFORM.value
export const isCollected = ({ logisticsMethods }: NoticeTicket) => logisticsMethods === SELF_PICKUP.value
export const isBrought = ({ logisticsMethods }: NoticeTicket) => logisticsMethods === MERCHANT.value

/** The notice with all that it moves listed as vehicles, whoever brings it. */
export function withVehicles(notice: NoticeTicket): NoticeTicket {
  if (!isCollected(notice) && !isBrought(notice)) return notice
  const transportWorkOrderList = listOf(notice.noticeTicketOrderDevices).map(
    ({ noticeTicketDevices, ...group }): NoticeVehicle => ({
      ...group,
      transportWorkOrderCode: WITHOUT_VEHICLE,
      transportDeviceList: listOf(noticeTicketDevices).map((line) => ({
        ...line,
        deviceInstanceList: listOf(line.deviceInstanceList).map((machine) => ({
          ...machine,
          deviceTransportStatus: machine.deviceChecked ? 'VERIFIED' : '',
        })),
      })),
    }),
  )
  return { ...notice, transportWorkOrderList }
}

/** Once a machine was inspected, the entry can be neither cancelled nor put off. */
export const isInspected = ({ transportWorkOrderList }: NoticeTicket) =>
  listOf(transportWorkOrderList)
    .flatMap(({ transportDeviceList }) => listOf(transportDeviceList))
    .flatMap(({ deviceInstanceList }) => listOf(deviceInstanceList))
    .some(({ deviceTransportStatus }) => deviceTransportStatus === 'VERIFIED')

/** The delivery order of a vehicle's machines; a notice without the platform's vehicles has one for all machines. */
export function deliveryFor(notice: NoticeTicket, vehicle?: NoticeVehicle) {
  const deliveries = listOf(notice.deliveryOrderDetailVOList)
  if (!isCarried(notice)) return deliveries[0]
  return deliveries.find(
    ({ ticketId, ticketType }) =>
      (ticketType ?? VEHICLE) === VEHICLE && isSameId(ticketId, vehicle?.transportWorkOrderId),
  )
}

const arrived = ['ARRIVE_UNLOAD', 'COMPLETED']
const unloaded = ['COMPLETED', 'CHECKED', 'FINISHED']

/** What a vehicle's part of the screen says, by how far its machines are. */
export function progressOf(notice: NoticeTicket, vehicle: NoticeVehicle) {
  const status = vehicle.status ?? ''
  const isWaiting = status === 'PENDING' || status === 'CANCEL'
  if (isCarried(notice)) {
    return {
      isWaiting,
      isChecked: status === 'CHECKED',
      isToBeChecked: notice.driverDelivery !== true && arrived.includes(status),
      hasTimes: unloaded.includes(status),
      isReadOnly: notice.driverDelivery === true,
    }
  }
  const isChecked = vehicle.deviceAllChecked === true
  const isConfirmed = vehicle.enterConfirmed === true
  return {
    isWaiting,
    isChecked: isChecked && !isConfirmed,
    isToBeChecked: !isChecked,
    hasTimes: true,
    isReadOnly: notice.driverDelivery === true || isConfirmed,
  }
}
