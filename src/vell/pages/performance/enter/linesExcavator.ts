import type { Amount, ExcavatorEnterApplyDevice, ExcavatorEnterApplyInfo } from '@/services/apis/types'
import { positionOf } from '@/components/business/map/places'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { dayText, todayText } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { sentFreight } from '../amounts'
import { firstCount, MOST_MACHINES, takenOf } from '../counts'
import type { Kept } from '../kept'

export const chosen = (line: ExcavatorEnterApplyDevice, isCheck: boolean): ExcavatorEnterApplyDevice => ({
  ...line,
  isCheck,
  sellItemName: line.deviceName,
})

/** An order as its entry begins: a single line is taken along at once. */
export function excavatorEntryOf(info: ExcavatorEnterApplyInfo | null | undefined): ExcavatorEnterApplyInfo {
  const lines = listOf(info?.devices)
  const devices = lines.map((line) => ({
    ...(lines.length === 1 ? chosen(line, true) : line),
    // Without a stepper the server's own count holds.
    count: line.deviceSNFlag ? line.count : firstCount(line.count),
    maxNum: MOST_MACHINES,
  }))
  return { ...info, devices }
}

export const UNPLACED = '详细地址未明确，请选择准确的用车地址'

/** What keeps an entry from its second step. */
export function excavatorComplaint({ devices, projectAddr }: ExcavatorEnterApplyInfo) {
  if (!takenOf(listOf(devices)).every(({ count }) => numberOf(count) > 0)) return '进场数量不能为0'
  return positionOf(projectAddr) ? undefined : UNPLACED
}

export type ExcavatorEntryValues = {
  /** "YYYY-MM-DD" */
  deliveryDate?: string
  contactName?: string
  contactPhone?: string
  logisticsMethod?: number
  logisticsAmount?: Amount | null
  remark?: string
}

/** What the first step hands over; `devices` has the lines that come. */
export type ExcavatorEntry = ExcavatorEnterApplyInfo & {
  sourceRoute?: string
  kept?: Kept<ExcavatorEntryValues>
}

/** The day on which the first machine is wanted, or today when that has passed. */
export function firstDay(lines: readonly ExcavatorEnterApplyDevice[]) {
  const [day] = lines
    .map(({ entryDate }) => dayText(entryDate))
    .filter((text) => text !== '-')
    .sort()
  const today = todayText()
  return day && day < today ? today : day
}

/** What the form begins with: what the user has changed before, and the rest as these machines want it. */
export const excavatorStart = (entry: ExcavatorEntry): ExcavatorEntryValues => ({
  deliveryDate: firstDay(listOf(entry.devices)),
  contactName: entry.firstContactsName ?? '',
  contactPhone: entry.firstContactsPhone ?? '',
  logisticsMethod: entry.logisticsMethod || LOGISTICS_METHODS_EXCAVATOR.PLATFORM.value,
  logisticsAmount: entry.logisticsAmount ?? '',
  ...entry.kept?.read(),
})

/** The entry as it is sent. */
export function excavatorRequest(entry: ExcavatorEntry, values: ExcavatorEntryValues) {
  const { customerOrderId, projectAddr, devices, projectName, projectId } = entry
  const { storeId, merchantId, bizType, bizGroup } = entry
  const isCharged = values.logisticsMethod === LOGISTICS_METHODS_EXCAVATOR.PLATFORM.value
  return {
    ...values,
    orderId: customerOrderId,
    deliveryAddress: projectAddr,
    deviceList: listOf(devices),
    projectName,
    projectId,
    storeId,
    merchantId,
    logisticsAmount: sentFreight(values.logisticsAmount, isCharged),
    bizType,
    bizGroup,
  }
}
