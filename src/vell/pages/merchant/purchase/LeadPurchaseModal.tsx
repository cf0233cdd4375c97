import { useImperativeHandle, useState } from 'react'
import type { Ref } from 'react'
import type { Outcomes } from '../cashier/usePayment'
import type { LeadPurchaseSheet } from './LeadPurchaseSheet'
import { useLeadQuote } from './useLeadQuote'
import type { LeadOffer } from './useLeadQuote'

export type LeadPurchaseModalHandle = { show(): void; hide(): void }

type Props = Outcomes & {
  ref?: Ref<LeadPurchaseModalHandle>
  businessParams: LeadOffer
}

const fetchSheet = () => import('./LeadPurchaseSheet')

/** Sells a lead. The sheet's file comes along with the first price: most who look at a lead don't buy it. */
export function LeadPurchaseModal({ ref, businessParams, ...outcomes }: Props) {
  const [Sheet, setSheet] = useState<typeof LeadPurchaseSheet>()
  const loadSheet = async () => {
    const file = await fetchSheet()
    setSheet(() => file.LeadPurchaseSheet)
  }
  const { open, forget, ...quote } = useLeadQuote(businessParams, loadSheet)
  useImperativeHandle(ref, () => ({ show: () => void open(), hide: forget }))
  return Sheet ? <Sheet {...quote} {...outcomes} offer={businessParams} forget={forget} /> : null
}
