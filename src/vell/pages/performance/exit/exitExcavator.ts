import dayjs from 'dayjs'
import { positionOf } from '@/components/business/map/places'
import type { Amount, ExcavatorExitApplyDevice, ExcavatorExitApplyRecord } from '@/services/apis/types'
import { LOGISTICS_METHODS_EXCAVATOR } from '@/services/constants'
import { dayOf } from '@/services/dates'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { sentFreight } from '../amounts'
import type { Kept } from '../kept'

const { PLATFORM, SELF_PICKUP } = LOGISTICS_METHODS_EXCAVATOR

export const chosen = (machine: ExcavatorExitApplyDevice, isCheck: boolean): ExcavatorExitApplyDevice => ({
  ...machine,
  isCheck,
  customerOrderDeviceName: machine.deviceName,
})

/** An order as its exit begins: a single machine is taken along at once. */
export function excavatorExitOf(
  record: ExcavatorExitApplyRecord | null | undefined,
): ExcavatorExitApplyRecord {
  const machines = listOf(record?.devices).map((machine) => {
    const count = numberOf(machine.count) || 1
    return { ...machine, count, maxCount: count }
  })
  return { ...record, devices: machines.length === 1 ? machines.map((one) => chosen(one, true)) : machines }
}

/** How the machines came. If the platform has brought one of them, that counts for all. */
export const methodOfEntry = (machines: readonly ExcavatorExitApplyDevice[]) =>
  machines.some(({ enterLogisticsMethods }) => enterLogisticsMethods === PLATFORM.value)
    ? PLATFORM.value
    : SELF_PICKUP.value

export const UNPLACED = '详细地址未明确，请选择准确的装车地址'

/** What keeps an exit from its second step. */
export const excavatorExitComplaint = ({ projectAddr }: ExcavatorExitApplyRecord) =>
  positionOf(projectAddr) ? undefined : '详细地址未明确，请选择准确的用车地址'

/** Days as "YYYY-MM-DD". */
export type ExcavatorExitValues = {
  estimatedLeaseEndDate?: string | null
  stayProjectSite?: boolean | null
  estimatedStayDay?: string
  latestLeaveDate?: string
  contactName?: string
  contactPhone?: string
  logisticsMethod?: number | null
  logisticsAmount?: Amount | null
  remark?: string
}

/** What the first step hands over; `devices` has the machines that leave. */
export type ExcavatorExit = ExcavatorExitApplyRecord & {
  sourceRoute?: string
  enterLogisticsMethods?: number
  kept?: Kept<ExcavatorExitValues>
}

/** No machine's lease ends before it was taken over on the site. */
export function earliestEnd({ devices }: ExcavatorExit) {
  const checks = listOf(listOf(devices).map(({ enterCheckTime }) => enterCheckTime || null))
  return dayjs(checks.sort().at(-1)).format('YYYY-MM-DD')
}

/** The platform takes machines that it has brought away for the freight that was agreed then. */
export const asksFreight = ({ enterLogisticsMethods }: ExcavatorExit) =>
  enterLogisticsMethods !== PLATFORM.value

/** What the form begins with, as in an entry; days that other machines allowed are forgotten. */
export function excavatorExitStart(exit: ExcavatorExit): ExcavatorExitValues {
  const values: ExcavatorExitValues = {
    logisticsAmount: exit.logisticsAmount ?? null,
    logisticsMethod: exit.logisticsMethod,
    contactName: exit.firstContactsName ?? '',
    contactPhone: exit.firstContactsPhone ?? '',
    estimatedLeaseEndDate: dayOf(exit.releaseTime) ?? null,
    stayProjectSite: null,
    ...exit.kept?.read(),
  }
  const { estimatedLeaseEndDate: end } = values
  return end && end < earliestEnd(exit)
    ? { ...values, estimatedLeaseEndDate: null, latestLeaveDate: undefined }
    : values
}

/** The exit as it is sent. */
export function excavatorExitRequest(exit: ExcavatorExit, values: ExcavatorExitValues) {
  const { customerOrderId, orderId, contractId, projectId, projectName, projectAddr } = exit
  const { storeId, merchantId, bizType, bizGroup } = exit
  const { estimatedStayDay, latestLeaveDate, ...rest } = values
  const { logisticsAmount } = asksFreight(exit) ? values : exit
  return {
    ...rest,
    ...(values.stayProjectSite ? { estimatedStayDay } : { latestLeaveDate }),
    logisticsAmount: sentFreight(logisticsAmount, values.logisticsMethod === PLATFORM.value),
    customerOrderId,
    orderId,
    contractId,
    projectId,
    projectName,
    storeId,
    merchantId,
    bizType,
    bizGroup,
    loadAddress: projectAddr,
    devices: listOf(exit.devices),
  }
}
