import type { ExitApplyDevice, ExitApplyRecord, RentingDevices } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { Kept } from '../kept'

/** The line with a number of machines to leave, at least 1. */
export const counted = (line: ExitApplyDevice, isCheck = line.isCheck): ExitApplyDevice => ({
  ...line,
  isCheck,
  count: numberOf(line.count) || 1,
})

/** What keeps an exit from its second step. */
export const exitComplaint = ({ projectAddr }: ExitApplyRecord) =>
  projectAddr?.latitude && projectAddr.detailedAddress ? undefined : '请选择装车地址'

export const groupsOf = (renting: RentingDevices | null | undefined) => listOf(renting?.remoteRentingDevices)

export type ExitValues = {
  /** "YYYY-MM-DD HH:mm", as the next one. */
  releaseTime?: string
  exitSiteTime?: string
  firstContactsName?: string
  firstContactsPhone?: string
  logisticsMethods?: number | null
  note?: string
}

/** What the first step hands over; `applyDevices` has the lines that leave. */
export type Exit = ExitApplyRecord & {
  deviceNum?: number
  /** The machines are exchanged for others. */
  isChangeDevice?: boolean
  kept?: Kept<ExitValues>
}

const CHANGE = 2

/** The exit as it is sent. */
export function exitRequest(exit: Exit, values: ExitValues) {
  const { customerOrderId, projectId, projectName, storeId, merchantId, projectAddr, isChangeDevice } = exit
  return {
    ...values,
    releaseTime: `${values.releaseTime}:00`,
    exitSiteTime: `${values.exitSiteTime}:00`,
    customerOrderDeviceRequirements: listOf(exit.applyDevices),
    customerOrderId,
    projectId,
    projectName,
    storeId,
    merchantId,
    deliveryAddress: projectAddr,
    ...(isChangeDevice && { operationType: CHANGE }),
  }
}
