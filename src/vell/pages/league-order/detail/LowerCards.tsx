import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { DetailCardAttachments } from '@/components/business/order/DetailCardAttachments'
import { DetailCardContacts } from '@/components/business/order/DetailCardContacts'
import { useBriefly } from '@/kit/hooks/useLasting'
import type { HeldId, LeaseOrder, RefitType } from '@/services/apis/types'
import { OrderTerms } from '../terms/OrderTerms'
import { RefitCard } from './RefitCard'

type Props = {
  orderId: HeldId
  detailData: LeaseOrder
  refits: { data?: RefitType[] | null; isSettled: boolean }
}

/** What stands of an order below the screen's edge: its file comes while the first cards are read. */
export function LowerCards({ orderId, detailData, refits }: Props) {
  // Their card stands above all others, and would push them down.
  if (useBriefly(!refits.isSettled)) return null
  return (
    <>
      <RefitCard summary={refitSummary(refits.data)} orderId={orderId} isOrderDetail />
      <DetailCardContacts detailData={detailData} />
      <OrderTerms detailData={detailData} />
      <DetailCardAttachments detailData={detailData} />
    </>
  )
}
