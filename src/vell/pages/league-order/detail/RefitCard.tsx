import { PickerModifyPrice } from '@/components/business/costs/PickerModifyPrice'
import { refitSummary } from '@/components/business/opportunity/refitSummary'
import { Card } from '@/kit/Card'
import { useRequest } from '@/kit/hooks/useRequest'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'

/** What the order pays for refitting its machines; nothing when the store refits none. */
export function RefitCard({ orderId }: { orderId: HeldId }) {
  const { data } = useRequest(Apis.business.queryOrderDetailConfig, { query: { orderId } })
  const summary = refitSummary(data)
  if (!summary) return null
  return (
    <Card>
      <PickerModifyPrice
        leftText="设备改装价格"
        rightDefaultText={summary}
        canEdit={false}
        isOrderDetail
        orderId={orderId}
      />
    </Card>
  )
}
