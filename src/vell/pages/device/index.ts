/** The fleet, a tab of the staff's home. */
export const loadDeviceTab = () => import('./tab/Device')
export const loadDeviceTabExcavator = () => import('./tab/DeviceExcavator')
