import type { Caller } from '../../caller'
import { Refusal } from '../../refusal'
import { cardPacks, cards, type Card, type CardPack } from '../../records/cards'
import { coupons, type Coupon } from '../../records/coupons'
import type { Lead } from '../../records/leads'
import { cardStatus, couponStatus } from '../money/wallet'

/** What a merchant uses to lower the price of a lead. A card that is bought along with it (`pack`) counts at once. */
type Deductions = { card?: Card; pack?: CardPack; coupon?: Coupon }

const priceOf = (lead: Lead) => lead.price - lead.discount

const servesLead = ({ cities, categories }: CardPack, lead: Lead) =>
  (!cities.length || cities.includes(lead.place.cityName)) &&
  (!categories.length || lead.needs.some(({ value }) => categories.includes(value)))

const packOf = ({ packId }: Card) => cardPacks.get(packId)

/** Why a card can't be used for a lead; undefined when it can. */
export function cardFault(card: Card, lead: Lead) {
  if (cardStatus(card) !== 2) return '卡不在有效期内'
  if (!servesLead(packOf(card), lead)) return '线索不在卡的适用范围内'
  return priceOf(lead) > 0 ? undefined : '免费线索无需用卡'
}

export function couponFault(coupon: Coupon, lead: Lead) {
  if (couponStatus(coupon) !== 'PENDING') return '优惠券已使用或已过期'
  if (priceOf(lead) <= 0) return '免费线索无需用券'
  return priceOf(lead) < coupon.minimum ? `线索价格未满${coupon.minimum}元` : undefined
}

/** What a lead costs after the deductions, and what the merchant pays in all. */
export function chargeOf(lead: Lead, { card, pack = card && packOf(card), coupon }: Deductions) {
  const price = priceOf(lead)
  const cardDiscount = Math.min(pack?.perLead ?? 0, price)
  const couponDiscount = Math.min(coupon?.amount ?? 0, price - cardDiscount)
  const leadPrice = price - cardDiscount - couponDiscount
  const packPrice = pack && !card ? pack.price - pack.discount : 0
  return { cardDiscount, couponDiscount, leadPrice, total: leadPrice + packPrice }
}

const bestOf = <Item>(items: Item[], worth: (item: Item) => number) =>
  items.reduce<Item | undefined>(
    (best, item) => (best === undefined || worth(item) > worth(best) ? item : best),
    undefined,
  )

/** The merchant's own card and coupon that save the most on a lead. */
export const bestFor = (caller: Caller, lead: Lead): Deductions => ({
  card: bestOf(
    caller.list(cards).filter((card) => !cardFault(card, lead)),
    (card) => packOf(card).perLead,
  ),
  coupon: bestOf(
    caller.list(coupons).filter((coupon) => !couponFault(coupon, lead)),
    ({ amount }) => amount,
  ),
})

/** The deductions unless the merchant chooses others. The coupon is saved when the card pays for all. */
export function recommendedFor(caller: Caller, lead: Lead): Deductions {
  const { card, coupon } = bestFor(caller, lead)
  return { card, coupon: chargeOf(lead, { card }).leadPrice > 0 ? coupon : undefined }
}

/** A pack that pays for a merchant who has no card for a lead. */
export const packFor = (caller: Caller, lead: Lead) =>
  priceOf(lead) > 0 && !bestFor(caller, lead).card
    ? cardPacks.all().find((pack) => servesLead(pack, lead))
    : undefined

/** What a call names. What can't be used is refused, so that nobody pays more than he was shown. */
export function deductionsOf(
  caller: Caller<'cardInstanceId' | 'couponId' | 'cardPackageId'>,
  lead: Lead,
): Deductions {
  const card = caller.text('cardInstanceId') ? caller.record(cards, 'cardInstanceId', '卡不存在') : undefined
  const coupon = caller.text('couponId') ? caller.record(coupons, 'couponId', '优惠券不存在') : undefined
  const pack = caller.text('cardPackageId')
    ? caller.record(cardPacks, 'cardPackageId', '卡包不存在')
    : undefined
  const fault = (card && cardFault(card, lead)) ?? (coupon && couponFault(coupon, lead))
  if (fault) throw new Refusal(400, fault)
  if (pack && !servesLead(pack, lead)) throw new Refusal(400, '线索不在卡的适用范围内')
  return pack ? { pack, coupon } : { card, coupon }
}

/** What a lead costs this merchant: as listed, for a while, and with what he holds. */
export function pricesOf(caller: Caller, lead: Lead) {
  const { card, coupon } = bestFor(caller, lead)
  return {
    standardPrice: lead.price,
    discountedPrice: priceOf(lead),
    couponPrice: coupon ? chargeOf(lead, { coupon }).leadPrice : null,
    cardInstancePrice: card && chargeOf(lead, { card }).leadPrice,
  }
}
