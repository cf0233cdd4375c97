import type { CardInstance, CardPackage, CouponInstance, LeadPaymentQuote } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'

/** What the merchant lays against the price of a lead. */
export type Selection = {
  cardInstance?: CardInstance | null
  cardPackage?: CardPackage | null
  couponInstance?: CouponInstance | null
}

/** A price with the selection that it was made for. */
export type QuotedLead = {
  quote: LeadPaymentQuote
  selection: Selection
  /** The server has made the selection, not the merchant. */
  isRecommended: boolean
}

export function getConditionParams({ cardPackage, cardInstance, couponInstance }: Selection) {
  const ids = {
    cardPackageId: cardPackage?.id,
    cardInstanceId: cardInstance?.id,
    couponId: couponInstance?.id,
  }
  return Object.fromEntries(Object.entries(ids).filter(([, id]) => id != null))
}

/** What the server has laid against the price by itself. */
export const recommendedOf = ({ cardInstance, couponDiscountInfo }: LeadPaymentQuote): Selection => ({
  cardInstance,
  couponInstance: listOf(couponDiscountInfo?.couponInstances)[0],
})

type Line = { text: string; isDeducted?: boolean; isBest?: boolean }

const deduction = (amount: CardInstance['discountAmount'], isBest = false): Line => ({
  text: `-¥${amount ?? 0}`,
  isDeducted: true,
  isBest,
})

export const isPackChosen = ({ quote, selection }: QuotedLead) =>
  isSameId(quote.cardPackage?.id, selection.cardPackage?.id)

export function cardLine(quoted: QuotedLead): Line {
  const { cardPackage, cardInstance, optimalCardInstance } = quoted.quote
  if (isPackChosen(quoted)) return deduction(cardPackage?.useCardPackageDiscountAmount)
  if (cardInstance) {
    const isBest = quoted.isRecommended && isSameId(cardInstance.id, optimalCardInstance?.id)
    return deduction(cardInstance.discountAmount, isBest)
  }
  if (optimalCardInstance) return { text: `最高可抵扣${optimalCardInstance.discountAmount ?? 0}元` }
  return { text: '暂无可用' }
}

export function couponLine({ quote, selection: { couponInstance }, isRecommended }: QuotedLead): Line {
  const [best] = listOf(quote.optimalCouponDiscountInfo?.optimalCouponInstances)
  if (couponInstance?.id) {
    // A cheap lead takes less than the whole coupon.
    const applied = listOf(quote.couponDiscountInfo?.couponInstances).find(({ id }) =>
      isSameId(id, couponInstance.id),
    )
    const { discountAmount } = applied ?? couponInstance
    return deduction(discountAmount, isRecommended && isSameId(couponInstance.id, best?.id))
  }
  return { text: best ? `可使用${best.discountAmount ?? 0}元优惠券` : '暂无可用' }
}
