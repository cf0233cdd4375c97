import { PickerModifyPrice } from '@/components/business/costs/PickerModifyPrice'
import { Card } from '@/kit/Card'
import type { HeldId } from '@/services/apis/types'

type Props = { summary?: string; orderId?: HeldId; businessId?: HeldId; isOrderDetail?: boolean }

/** What the order pays for refitting its machines; nothing when the store refits none. */
export const RefitCard = ({ summary, ...ids }: Props) =>
  summary ? (
    <Card>
      <PickerModifyPrice {...ids} leftText="设备改装价格" rightDefaultText={summary} canEdit={false} />
    </Card>
  ) : null
