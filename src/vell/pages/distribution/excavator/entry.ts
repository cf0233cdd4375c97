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
import { listOf } from '@/services/listOf'
import { addressOf, titleField, titleOf, vehicleFields } from './lines'

/** The fields of each machine carry its place in the list. */
export type EntryValues = {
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
  Array.from({ length: count }, (_, place) => values[`availableDevice${place}`]?.deviceInstanceId)

export function entryFields(info: ExcavatorEntryDispatch, noticeId: HeldId): FormField[] {
  const devices = entryDevices(info)
  const taken = takenDevices(entryStart(info), devices.length)
  const isCollected = info.logisticsMethod === CUSTOMER_COLLECTS
  return [
    { type: 'group' },
    { name: 'enterInfo', type: 'distributionHeader', isExit: false },
    { type: 'group' },
    { name: 'count', type: 'distributionCountTitle', isExit: false },
    ...devices.flatMap(({ skuName, skuId }, place): FormField[] => [
      { type: 'group' },
      titleField(titleOf(skuName, place, devices.length), place),
      {
        name: `availableDevice${place}`,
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
        name: `loadingAddress${place}`,
        type: 'map',
        label: '设备位置',
        required: true,
        clearByNames: [`availableDevice${place}`],
        helpText: '设备位置将作为物流装车地址，如有问题请修改',
      },
      {
        name: `loadingContacts${place}`,
        type: 'loadContact',
        label: '装车联系人',
        title: '选择装车联系人',
        required: true,
      },
      ...(isCollected ? [] : vehicleFields(place, () => true)),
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
  const lines = devices.flatMap((device, place) => [
    [`targetDevice${place}`, listOf(device.tags)],
    ...(device.deviceInstanceId == null
      ? []
      : [
          [`availableDevice${place}`, proposedDevice(device)],
          [`loadingAddress${place}`, addressOf(device)],
        ]),
  ])
  return { enterInfo, count: devices.length, ...Object.fromEntries(lines) }
}

/** The machines with their vehicles, as they are sent. */
export const sentEntry = (info: ExcavatorEntryDispatch, values: EntryValues) =>
  entryDevices(info).map(({ sellItemId, orderDeviceId }, place) => {
    const { skuId, skuName, deviceModel, warehouseId, deviceInstanceId } =
      values[`availableDevice${place}`] ?? {}
    const contact = values[`loadingContacts${place}`]
    return {
      driverName: values[`driverName${place}`],
      driverPhone: values[`driverPhone${place}`],
      logisticsCarNo: values[`logisticsCarNo${place}`],
      loadingAddress: values[`loadingAddress${place}`],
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
