export { DeviceCardEnter } from './DeviceCardEnter'
export { DeviceCardExit } from './DeviceCardExit'
export { InspectionExplain } from './InspectionExplain'
export { InspectPopup } from './InspectPopup'
