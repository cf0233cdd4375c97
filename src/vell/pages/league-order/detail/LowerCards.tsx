import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { DetailCardAttachments } from '@/components/business/order/DetailCardAttachments'
import { DetailCardContacts } from '@/components/business/order/DetailCardContacts'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { HeldId, LeaseOrder } from '@/services/apis/types'
import { OrderTerms } from '../terms/OrderTerms'
import { RefitCard } from './RefitCard'

type Props = { orderId: HeldId; detailData: LeaseOrder }

/** What stands of an order below the screen's edge: its file comes while the first cards are read. */
export function LowerCards({ orderId, detailData }: Props) {
  const { data: refits } = useRequest(Apis.business.queryOrderDetailConfig, { query: { orderId } })
  return (
    <>
      <RefitCard summary={refitSummary(refits)} orderId={orderId} isOrderDetail />
      <DetailCardContacts detailData={detailData} />
      <OrderTerms detailData={detailData} />
      <DetailCardAttachments detailData={detailData} />
    </>
  )
}
