import type { FormField, FormValues } from '@/kit/form/types'
import type {
  AddressRecord,
  AvailableDevice,
  EntryDispatchDevice,
  ExcavatorEntryDispatch,
  HeldId,
  Id,
  LoadContact,
} from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { addressOf, titleField, titleOf, vehicleFields } from './lines'
import type { Machines } from './lines'

/** The name of a machine's field ends with the machine's index in the list. */
export type EntryValues = Machines & {
  [name: `availableDevice${number}`]: AvailableDevice | null | undefined
  [name: `loadingAddress${number}`]: AddressRecord | null | undefined
  [name: `loadingContacts${number}`]: LoadContact | null | undefined
  [name: `${'logisticsCarNo' | 'driverName' | 'driverPhone'}${number}`]: string | undefined
}

/** The customer fetches the machines himself. */
export const CUSTOMER_COLLECTS = 2

/** The address ends with the name of the place where the machine stands. */
const located = (device: EntryDispatchDevice): EntryDispatchDevice =>
  device.locationName
    ? { ...device, fullAddress: `${device.fullAddress ?? ''}${device.locationName}` }
    : device

export const entryDevices = ({ deviceList }: ExcavatorEntryDispatch) => listOf(deviceList).map(located)

/** Which machine each line has taken, so that no other one offers it. */
export const takenDevices = (values: EntryValues, count: number): (Id | null | undefined)[] =>
  Array.from({ length: count }, (_, index) => values[`availableDevice${index}`]?.deviceInstanceId)

export function entryFields(info: ExcavatorEntryDispatch, held: EntryValues, noticeId: HeldId): FormField[] {
  const devices = entryDevices(info)
  const taken = takenDevices(held, devices.length)
  const isCollected = info.logisticsMethod === CUSTOMER_COLLECTS
  return [
    { type: 'group' },
    { name: 'enterInfo', type: 'distributionHeader', isExit: false },
    { type: 'group' },
    { name: 'count', type: 'distributionCountTitle', isExit: false },
    ...devices.flatMap(({ skuName, skuId }, index): FormField[] => [
      { type: 'group' },
      titleField(titleOf(skuName, index, devices.length), index),
      {
        name: `availableDevice${index}`,
        type: 'distributionDevice',
        label: '设备编号',
        title: '选择设备',
        required: true,
        projectId: info.projectId,
        skuId,
        noticeId,
        hasSelected: taken,
      },
      {
        name: `loadingAddress${index}`,
        type: 'map',
        label: '设备位置',
        required: true,
        clearByNames: [`availableDevice${index}`],
        helpText: '设备位置将作为物流装车地址，如有问题请修改',
      },
      {
        name: `loadingContacts${index}`,
        type: 'loadContact',
        label: '装车联系人',
        title: '选择装车联系人',
        required: true,
      },
      ...(isCollected ? [] : vehicleFields(index, () => true)),
    ]),
  ]
}

const proposedDevice = ({ tags, customerSellItemId, ...device }: EntryDispatchDevice): AvailableDevice => ({
  ...device,
  sellItemId: customerSellItemId,
})

/** What the form starts with: the notice, and the machines that the server proposes. */
export function entryStart(info: ExcavatorEntryDispatch): FormValues & EntryValues {
  const { deviceList, ...enterInfo } = info
  const devices = entryDevices(info)
  const lines = devices.flatMap((device, index) => [
    [`targetDevice${index}`, listOf(device.tags)],
    ...(device.deviceInstanceId == null
      ? []
      : [
          [`availableDevice${index}`, proposedDevice(device)],
          [`loadingAddress${index}`, addressOf(device)],
        ]),
  ])
  // Which machine comes is still open: the line is known by what was ordered, and several may come of that.
  const machineIds = devices.map(({ orderDeviceId }, index) => {
    const before = devices.slice(0, index).filter((line) => isSameId(line.orderDeviceId, orderDeviceId))
    return `${orderDeviceId} ${before.length}`
  })
  return { enterInfo, count: devices.length, machineIds, ...Object.fromEntries(lines) }
}

/** The machines with their vehicles, as they are sent. */
export const sentEntry = (info: ExcavatorEntryDispatch, values: EntryValues) =>
  entryDevices(info).map(({ sellItemId, orderDeviceId }, index) => {
    const { skuId, skuName, deviceModel, warehouseId, deviceInstanceId } =
      values[`availableDevice${index}`] ?? {}
    const contact = values[`loadingContacts${index}`]
    return {
      driverName: values[`driverName${index}`],
      driverPhone: values[`driverPhone${index}`],
      logisticsCarNo: values[`logisticsCarNo${index}`],
      loadingAddress: values[`loadingAddress${index}`],
      loadingContactsId: contact?.userId,
      loadingContacts: contact?.userName,
      loadingContactsPhone: contact?.contactsPhone,
      skuId,
      skuName,
      deviceModel,
      warehouseId,
      deviceInstanceId,
      sellItemId,
      orderDeviceId,
    }
  })
