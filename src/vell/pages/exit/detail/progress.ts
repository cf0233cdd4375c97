import type {
  HeldId,
  NoticeDeviceInstance,
  NoticeDeviceRequirement,
  NoticeTicket,
  NoticeVehicle,
} from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { minuteText } from '@/services/dates'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

const { MERCHANT, SELF_PICKUP } = LOGISTICS_METHODS

const allows = ({ ops }: NoticeTicket, operation: string) => listOf(ops).includes(operation)
const isCollected = ({ logisticsMethods }: NoticeTicket) => logisticsMethods === SELF_PICKUP.value
const isCancelled = ({ noticeStatus }: NoticeTicket) => noticeStatus === 'CANCEL'

/** Whether the exit's vehicles can be followed; without a carrier order there are none. */
export const hasLogistics = (notice: NoticeTicket, transport: HeldId) =>
  Boolean(transport) && allows(notice, 'OP_VIEW_LOGISTICS') && !isCollected(notice)

/** Who takes the machines away, when it is not simply the platform's carriers. */
export const carriersOf = (notice: NoticeTicket) =>
  [
    isCollected(notice) ? '本次退场由客户自提' : notice.driverDelivery === true && '本次退场由承运司机代交付',
    notice.logisticsMethods === MERCHANT.value && '本次退场由商家配送',
  ].filter((text) => text !== false)

/** What may still be changed: a machine that was inspected has left already. */
export function changesOf(notice: NoticeTicket) {
  const lines = listOf(notice.exitDeviceList)
  const isOpen = !isCancelled(notice)
  const isBegun = lines.some(({ verifiedCount }) => Number(verifiedCount) > 0)
  return {
    time: isOpen && !isBegun,
    devices:
      isOpen && lines.some(({ verifiedCount, count }) => Number(verifiedCount ?? 0) !== Number(count ?? 0)),
    cancel: isOpen && !isBegun,
  }
}

/** The customer's confirmation for a vehicle's machines, or for all machines of the exit. */
export const confirmationOf = (notice: NoticeTicket, vehicle?: NoticeVehicle) =>
  notice.driverDelivery === true
    ? listOf(notice.exitWorkOrders).find(({ ticketId }) => isSameId(ticketId, vehicle?.transportWorkOrderId))
        ?.confirmOrder
    : notice.exitWorkOrder?.confirmOrder

type Machine = { machine: NoticeDeviceInstance; isChecked: boolean }

/** What a part of the screen says about an exit, of one vehicle or of all its machines. */
export type ExitProgress = {
  title: string
  /** All machines were inspected, or the customer has confirmed. */
  done?: { text: string; isToSign: boolean }
  /** Some are still to be inspected; the button that leads there, if it is the store's task. */
  open?: { text: string; inspect?: string }
  /** The carrier order or vehicle to be followed. */
  transport: HeldId
  deliverer?: { name: string; isDriver: boolean }
  leaseEnd?: { text: string; canChange: boolean }
  /** What the screens that sign and that change the lease's end get. */
  delivery: { deliveryTicketId: HeldId; leaseEndTime?: string | null; canUpdateLeaseTime?: boolean }
  lines: { line?: NoticeDeviceRequirement | null; machines: Machine[] }[]
  isReadOnly: boolean
  note?: string | null
}

function countsOf(notice: NoticeTicket) {
  const lines = listOf(notice.exitDeviceList)
  const total = lines.reduce((sum, { count }) => sum + (Number(count) || 0), 0)
  const inspected = lines.reduce(
    (sum, { deviceInstanceInfos }) => sum + listOf(deviceInstanceInfos).length,
    0,
  )
  return { inspected, text: `共${total}台设备，已验${inspected}台` }
}

const unloaded = ['COMPLETED', 'CHECKED', 'FINISHED']
const inspectedOnVehicle = ['EXIT_CHECKED', 'EXITED']

/** One vehicle, whose driver takes the machines over for the store. */
export function vehicleProgress(notice: NoticeTicket, vehicle?: NoticeVehicle): ExitProgress {
  const { status, exitConfirmed, leaseEndTime, deliveryTicketId, vehicleInfo } = vehicle ?? {}
  const isConfirmed = exitConfirmed === true
  const isChecked = vehicle?.deviceAllChecked === true
  const canUpdateLeaseTime = notice.canUpdateLeaseTime ?? true
  const vehicles = listOf(notice.transportWorkOrderList)
  const number = vehicle && vehicles.length > 1 ? vehicles.indexOf(vehicle) + 1 : ''
  const counts = countsOf(notice)
  const isWaiting = status === 'PENDING' || status === 'CANCEL'
  return {
    title: isWaiting ? '退场设备' : '退场信息',
    done:
      isChecked && !isCancelled(notice)
        ? { text: isConfirmed ? '客户已确认退场' : `车辆${number}验机完成`, isToSign: !isConfirmed }
        : undefined,
    open: isChecked ? undefined : { text: counts.inspected ? counts.text : '车辆未验机' },
    transport: vehicle?.transportWorkOrderId,
    deliverer: vehicleInfo?.driver ? { name: vehicleInfo.driver.name || '-', isDriver: true } : undefined,
    leaseEnd: unloaded.includes(status ?? '')
      ? { text: minuteText(leaseEndTime), canChange: canUpdateLeaseTime && !isConfirmed }
      : undefined,
    delivery: { deliveryTicketId, leaseEndTime, canUpdateLeaseTime },
    lines: listOf(vehicle?.transportDeviceList).map(({ customerSellItemDevice, deviceInstanceList }) => ({
      line: customerSellItemDevice,
      machines: (status === 'CANCEL' ? [] : listOf(deviceInstanceList)).map((machine) => ({
        machine,
        isChecked: inspectedOnVehicle.includes(machine.serviceOrderStatus ?? ''),
      })),
    })),
    isReadOnly: true,
  }
}

/** All machines of an exit that the store itself takes over. */
export function noticeProgress(notice: NoticeTicket): ExitProgress {
  const { noticeStatus, exitWorkOrder, canUpdateLeaseTime, actualReleaseTime, releaseTime } = notice
  const isChecked = notice.isAllCheck === true
  const isConfirmed = notice.isConfirmExit === true
  const isToInspect =
    allows(notice, 'OP_CHECK_DEVICE') &&
    !isChecked &&
    !isCancelled(notice) &&
    noticeStatus !== 'TOBE_DISPATCH'
  const counts = countsOf(notice)
  return {
    title: isChecked ? '退场信息' : '退场设备',
    done:
      (isChecked || isConfirmed) && !isCancelled(notice)
        ? { text: isConfirmed ? '客户已确认退场' : '验机完成', isToSign: !isConfirmed }
        : undefined,
    open: isToInspect
      ? counts.inspected
        ? { text: counts.text, inspect: '继续验机' }
        : { text: '设备未验机，请前往验机', inspect: '前往验机' }
      : undefined,
    transport: notice.transportId,
    deliverer: exitWorkOrder?.delivererName
      ? { name: exitWorkOrder.delivererName, isDriver: false }
      : undefined,
    leaseEnd: isChecked
      ? { text: minuteText(actualReleaseTime || releaseTime), canChange: canUpdateLeaseTime === true }
      : undefined,
    delivery: {
      deliveryTicketId: exitWorkOrder?.deliveryTicketId,
      leaseEndTime: exitWorkOrder?.leaseEndTime,
      canUpdateLeaseTime: canUpdateLeaseTime ?? undefined,
    },
    lines: listOf(notice.exitDeviceList).map((line) => ({
      line,
      machines: listOf(line.deviceInstanceInfos).map((machine) => ({
        machine,
        isChecked: machine.status === 'CHECK',
      })),
    })),
    isReadOnly: false,
    note: notice.note,
  }
}
