import type { MarketLead } from '@/services/apis/types'

/** How the offer stands: another merchant may have taken it. */
export const offerOf = ({ leadsPurchaseStatus }: MarketLead) => String(leadsPurchaseStatus ?? '')
