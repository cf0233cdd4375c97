import { Badge } from '@/kit/Badge'
import { View } from '@/kit/View'
import { ORDER_SOURCE_TYPE } from '@/services/constants'

type Props = { order: { sourceType?: unknown } }

/** In the corner of an order's card, where the platform has sold it by phone. */
export const PhoneSaleRibbon = ({ order }: Props) =>
  order.sourceType === ORDER_SOURCE_TYPE.TEL_SALE.value ? (
    <>
      <Badge
        type="reverse"
        color="purple"
        size="sm"
        style="absolute top-0 right-0 ph-8 rounded-top-right-8 rounded-bottom-left-8"
      >
        Quarlo订单
      </Badge>
      <View style="height-4" />
    </>
  ) : null
