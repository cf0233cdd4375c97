import type { Caller } from './caller'
import type { Lead } from './seed/leads'

/** What a lead costs this merchant: as listed, for a while, and with what he holds. */
export const pricesOf = (_caller: Caller, lead: Lead) => ({
  standardPrice: lead.price,
  discountedPrice: lead.price - lead.discount,
  couponPrice: null as number | null,
  cardInstancePrice: undefined as number | undefined,
})
