// The parts of the receivables screens, by name: a table of contents. Screens import each from its own file.
export { ModalContentLinkAmount } from './funds/ModalContentLinkAmount'
export { ProjectCard } from './list/ProjectCard'
export { ProjectCardCheckbox } from './list/ProjectCardCheckbox'
export { ProjectCardCustomer } from './list/ProjectCardCustomer'
export { BillingCollapseItem } from './parts/BillingCollapseItem'
export { ModalContentOverdue } from './parts/ModalContentOverdue'
