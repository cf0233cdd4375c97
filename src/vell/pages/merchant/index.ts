/** What the storefront's tabs show of the lead market. */
export { PhoneCallButton } from './lead/call/PhoneCallButton'
export { LeadCard } from './lead/LeadCard'
export { LeadHall } from './lead/LeadHall'
export { LeadRecordCard } from './lead/LeadRecordCard'
export { MyLeads } from './lead/MyLeads'
export { TakeOrderEntry } from './lead/TakeOrderEntry'
export { NewsCard } from './news/NewsCard'
