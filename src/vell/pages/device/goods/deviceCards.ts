// The cards and lists of the merchant's goods, by name: a table of contents. Screens import each from its own file.
export { DeviceCard } from './DeviceCard'
export { DeviceListCard } from './DeviceListCard'
export { DeviceSecondSPUCard } from './DeviceSecondSPUCard'
export { DeviceSecondSPUSelector } from './DeviceSecondSPUSelector'
export { DeviceStatusPicker } from './DeviceStatusPicker'
export { InstanceList, InstanceListExcavator } from './InstanceList'
