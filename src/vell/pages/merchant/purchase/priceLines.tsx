import type { LabelValueRow } from '@/kit/LabelValues'
import { Text } from '@/kit/Text'
import { View } from '@/kit/View'
import { discountLine } from '../cashier/discountLine'
import { cardLine, couponLine } from './quoteTexts'
import type { QuotedLead } from './quoteTexts'

type Presses = { onCardPress: () => void; onCouponPress: () => void }

const choice = (label: string, hint: string, line: ReturnType<typeof cardLine>, onPress: () => void) => ({
  label: (
    <View>
      <Text style="text-2">{label}</Text>
      {line.isBest ? <Text style="text-12 text-primary">{hint}</Text> : null}
    </View>
  ),
  value: line.text,
  valueStyle: line.isDeducted ? 'text-danger text-16' : 'text-2',
  showRightArrow: true,
  onPress,
})

/** What a lead's price is made of; card and coupon lead to the others that the merchant holds. */
export function priceLines(quoted: QuotedLead, { onCardPress, onCouponPress }: Presses): LabelValueRow[] {
  const { standardPrice, amountOfDiscount } = quoted.quote
  return [
    { label: '原价', value: `¥${standardPrice ?? '-'}` },
    discountLine(amountOfDiscount),
    choice('卡', '已为您选择最优抵扣方案', cardLine(quoted), onCardPress),
    choice('优惠券', '已为您选择最佳优惠方案', couponLine(quoted), onCouponPress),
  ]
}
