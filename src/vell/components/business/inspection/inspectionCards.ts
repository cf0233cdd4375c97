// The cards of an inspection, by name: a table of contents. Screens import each from its own file.
export { DeviceCardEnter } from './DeviceCardEnter'
export { DeviceCardExit } from './DeviceCardExit'
export { InspectionExplain } from './InspectionExplain'
export { InspectPopup } from './InspectPopup'
