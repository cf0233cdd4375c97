import dayjs from 'dayjs'
import type { CardInfo, CardInstance, CardPackage, CouponInstance } from '@/services/apis/types'
import { cardPacks, cards, type Card, type CardPack } from '../../records/cards'
import { type Coupon } from '../../records/coupons'
import { leadOrders } from '../../records/leads'
import type { Key } from '../../store'
import { now, TIME } from '../../time'

const PAID = 10

/** 1 waits for its first day, 2 in effect, 3 expired, 4 refunded. */
export function cardStatus({ from, until, refundedAt }: Card) {
  if (refundedAt) return 4
  if (until < now()) return 3
  return from > now() ? 1 : 2
}

const statusTexts: Record<number, string> = { 1: '待生效', 2: '生效中', 3: '已过期', 4: '已退款' }

const scopeOf = (names: string[], all: string) => (names.length ? names.join('、') : all)

const cardInfo = (pack: CardPack): CardInfo => ({
  cardName: pack.name,
  pricePerDay: ((pack.price - pack.discount) / pack.days).toFixed(1),
  discountDesc: pack.note,
  useCityScopeDesc: scopeOf(pack.cities, '全国'),
  useCategoryScopeDesc: scopeOf(pack.categories, '所有品类'),
  effectDay: pack.days,
  expireDay: pack.days,
  cityInfoUsedScope: { cityUsedScopeType: pack.cities.length ? 'FIXED' : 'ALL' },
  cityNames: pack.cities,
  categoryInfoUsedScope: { categoryUsedScopeType: pack.categories.length ? 'FIXED' : 'ALL' },
  categoryNames: pack.categories,
})

export const cardPackage = (pack: CardPack): CardPackage => ({
  id: pack.id,
  originPrice: pack.price,
  discountPrice: pack.price - pack.discount,
  amountOfDiscount: pack.discount,
  cardInfos: [cardInfo(pack)],
})

export function cardInstance(card: Card): CardInstance {
  const pack = cardPacks.get(card.packId)
  const status = cardStatus(card)
  return {
    id: card.id,
    cardName: pack.name,
    instanceStatus: status,
    instanceStatusDesc: statusTexts[status],
    purchaseTime: card.boughtAt,
    effectTime: card.from,
    invalidTime: card.until,
    refundTime: card.refundedAt,
    leaveDay: status === 2 ? dayjs(card.until).diff(dayjs(), 'day') + 1 : undefined,
    cardInfo: cardInfo(pack),
  }
}

/** The next card of a kind begins when the last one ends. */
export function buyCard(merchantId: Key, pack: CardPack, fromWechat = 0): Card {
  const start = cards
    .all()
    .filter((card) => card.merchantId === merchantId && card.packId === pack.id && cardStatus(card) < 3)
    .reduce((latest, { until }) => (until > latest ? until : latest), now())
  return cards.add({
    merchantId,
    packId: pack.id,
    boughtAt: now(),
    from: start,
    until: dayjs(start).add(pack.days, 'day').format(TIME),
    fromWechat,
  })
}

/** The purchase that a coupon went into. A lead that is given back returns it. */
const purchaseWith = ({ id }: Coupon) =>
  leadOrders.all().find(({ couponId, status }) => couponId === id && status === PAID)

export function couponStatus(coupon: Coupon) {
  if (purchaseWith(coupon)) return 'REDEEMED'
  return coupon.until < now() ? 'EXPIRED' : 'PENDING'
}

/** Until when a coupon could be used. */
export const couponEnd = (coupon: Coupon) => purchaseWith(coupon)?.time ?? coupon.until

export const couponInstance = (coupon: Coupon): CouponInstance => ({
  id: coupon.id,
  name: coupon.name,
  discountAmount: coupon.amount,
  fullMinusRuleDesc: coupon.minimum ? `满${coupon.minimum}元可用` : '无门槛',
  validEndTime: coupon.until.slice(0, 10),
  usageRules: coupon.rules,
  redeemStatus: couponStatus(coupon),
})
