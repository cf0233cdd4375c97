import type { Amount, EnterApplyDevice, EnterApplyInfo } from '@/services/apis/types'
import { LOGISTICS_METHODS } from '@/services/constants'
import { contentOf } from '@/services/contentOf'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { sentFreight } from '../amounts'
import type { Kept } from '../kept'

const { PLATFORM, SELF_PICKUP } = LOGISTICS_METHODS

export type EntryValues = {
  /** "YYYY-MM-DD HH:mm" */
  preEntryTime?: string
  firstContactsName?: string
  firstContactsPhone?: string
  logisticsMethods?: number
  logisticsAmount?: Amount | null
  enterSiteRequirementNote?: string
}

/** `load` names the machines and the site that the freight was for. */
export type KeptEntry = EntryValues & { load?: string }

/** What the first step hands over. */
export type Entry = EnterApplyInfo & {
  /** All lines of the order; `devices` has those that come now. */
  orderDevices?: EnterApplyDevice[] | null
  kept?: Kept<KeptEntry>
}

/** What the freight depends on, beside the way it goes. */
export const loadOf = ({ devices, projectAddr }: Entry) =>
  contentOf([
    projectAddr,
    listOf(devices).map(({ customerOrderDeviceId, num }) => [customerOrderDeviceId, num]),
  ])

/** What the form begins with; a freight for other machines or another place is forgotten. */
export function startOf(entry: Entry): EntryValues {
  const { load, ...values } = entry.kept?.read() ?? {}
  if (load === undefined) return { logisticsMethods: entry.logisticsMethods || PLATFORM.value }
  return load === loadOf(entry) ? values : { ...values, logisticsAmount: undefined }
}

/** Whether just the machines come that the order holds. */
export function isWholeOrder({ devices, orderDevices }: Entry) {
  const ordered = listOf(orderDevices)
  return (
    ordered.length > 0 &&
    ordered.every(({ customerOrderDeviceId: id, orderDeviceNum }) =>
      listOf(devices).some(
        (line) => isSameId(line.customerOrderDeviceId, id) && numberOf(line.num) === numberOf(orderDeviceNum),
      ),
    )
  )
}

/** The entry as it is sent. */
export function requestOf(entry: Entry, values: EntryValues) {
  const { customerOrderId, projectAddr, devices, projectName, projectId, storeId, merchantId } = entry
  return {
    ...values,
    customerOrderId,
    deliveryAddress: projectAddr,
    deviceList: listOf(devices),
    projectName,
    projectId,
    storeId,
    merchantId,
    preEntryTime: `${values.preEntryTime}:00`,
    logisticsAmount: sentFreight(values.logisticsAmount, values.logisticsMethods !== SELF_PICKUP.value),
  }
}

export type EntryRequest = ReturnType<typeof requestOf>
