/** The salesman's own way to record what the manager records after having gone along. */
export { default as LeadVisitForm } from './LeadVisitForm'
