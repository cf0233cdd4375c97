/** The cards and lists of the merchant's goods. */
export { DeviceCard } from './DeviceCard'
export { DeviceListCard } from './DeviceListCard'
export { DeviceSecondSPUCard } from './DeviceSecondSPUCard'
export { DeviceSecondSPUSelector } from './DeviceSecondSPUSelector'
export { DeviceStatusPicker } from './DeviceStatusPicker'
export { InstanceList, InstanceListExcavator } from './InstanceList'
