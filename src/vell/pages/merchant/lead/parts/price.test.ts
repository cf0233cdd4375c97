import { shownPrice, type LeadPrices } from './price'

const pricesOf = ([standard, discounted, card, coupon]: (number | null)[]): LeadPrices => ({
  standardPrice: standard,
  discountedPrice: discounted,
  cardInstancePrice: card,
  couponPrice: coupon,
})

test.each<[prices: (number | null)[], shown: string]>([
  [[30, 30, null, null], '30'],
  [[30, 20, null, null], '特惠价 20, was -30-'],
  [[30, 0, null, null], '限时免费 0, was -30-'],
  [[30, 20, null, 15], '券后 15, was 20 -30-'],
  [[30, 30, null, 25], '券后 25, was -30-'],
  [[30, 20, 10, 15], '卡折扣后 10, was 20 -30-'],
  [[30, 20, 12, null], '卡折扣后 12, was 20 -30-'],
  [[30, 20, 20, null], '卡折扣后 20, was -30-'],
  [[30, 20, 15, 10], '券后 10, was 20 -30-'],
  [[30, 20, null, 0], '券后 0, was 20 -30-'],
])('standard, discounted, card and coupon price %j show as "%s"', (prices, shown) => {
  const { label, amount, older } = shownPrice(pricesOf(prices))
  const before = older.map((price) => (price.isStruck ? `-${price.amount}-` : price.amount)).join(' ')
  expect([label, amount].filter((part) => part !== undefined).join(' ') + (before && `, was ${before}`)).toBe(
    shown,
  )
})
