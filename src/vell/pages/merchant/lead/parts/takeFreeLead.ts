import { sendOrFind } from '@/components/business/screen/sendOrFind'
import { leadDetails } from '@/components/business/shop/leadDetails'
import { Apis } from '@/services/apis'
import type { MarketLead } from '@/services/apis/types'

/** Free leads that were taken here: a list in sight keeps its older record of them. */
const taken = new WeakSet<MarketLead>()

async function isOwn({ leadId }: MarketLead) {
  const lead = await Apis.merchant.lead.detail({ leadsId: leadId, methodVersion: '2' })
  return lead ? !leadDetails(lead, false).needPayment : false
}

/** Takes a lead that costs nothing, unless that is done. Yields whether it was taken just now. */
export async function takeFreeLead(lead: MarketLead, buy: () => Promise<void>) {
  if (taken.has(lead)) return false
  await sendOrFind(buy, () => isOwn(lead))
  taken.add(lead)
  return true
}
