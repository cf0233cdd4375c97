/*
 * Lists the payment for a lead: amount paid, list price, the reductions, time of purchase, order
 * number and, once refunded, the refund time. Rows that don't apply are given to LabelValueList as
 * false in place of an entry.
 */
import { CopyButton } from '@/components/business/screen/CopyButton'
import { LabelValueList } from '@/kit/LabelValueList'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import type { Amount, LeadOrderInfo } from '@/services/apis/types'
import { numberOf } from '@/services/numberOf'

/**
 * The price may be null by its type, and it is printed as it is; LeadSummary renders this only
 * when it has one.
 */
type Props = { order: LeadOrderInfo; standardPrice?: number | null; isRefunded: boolean }

/**
 * Gives false for an amount of zero, so an unused reduction has no row. An amount of 5 gives "-
 * ¥5"; the minus is part of the text, and the amount itself is expected to be positive.
 */
const taken = (label: string, amount: Amount | null | undefined) =>
  numberOf(amount) !== 0 && { label, value: `- ¥${amount}` }

/** What was paid for the lead, and what had come off its price. */
export const PriceBreakdown = ({ order, standardPrice, isRefunded }: Props) => (
  <LabelValueList
    alignment="justify"
    data={[
      { label: '实付金额', value: <Text style="text-primary">{`¥${order.paymentPrice ?? '-'}`}</Text> },
      { label: '线索价格', value: `¥${standardPrice}` },
      taken('限时特惠', order.amountOfDiscount),
      taken('卡抵扣', order.cardDiscountAmount),
      taken('优惠券减免', order.couponDiscountAmount),
      { label: '购买时间', value: order.paymentTime },
      {
        label: '订单编号',
        value: (
          <View style="row items-center justify-end gap-8">
            <Text>{order.orderCode || '-'}</Text>
            <CopyButton text={order.orderCode} what="订单编号" />
          </View>
        ),
      },
      isRefunded && { label: '退款时间', value: order.refundTime },
    ]}
  />
)
