// The cards of a lease order, by name: a table of contents. Screens import each from its own file.
export { DetailCardAttachments } from './DetailCardAttachments'
export { DetailCardContacts } from './DetailCardContacts'
export { DetailCardDevice } from './DetailCardDevice'
export { DetailCardSettlementTerm } from './DetailCardSettlementTerm'
export { DetailHeader } from './DetailHeader'
export { OrderCard } from './OrderCard'
export { OrderDeviceCard } from './OrderDeviceCard'
export { SettlementTermsOld } from './SettlementTermsOld'
