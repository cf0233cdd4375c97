/** The form of a salesman's own visit; `pages/lead` shows it to the sales staff. */
export { default as LeadVisitForm } from './LeadVisitForm'
