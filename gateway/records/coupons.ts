import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo, inDays } from '../time'
import { merchants } from './merchants'

/** Takes something off the price of one lead. */
export type Coupon = {
  id: Key
  merchantId: Key
  name: string
  amount: number
  /** What the lead must cost at least. */
  minimum: number
  until: string
  /** When the platform gave it. */
  givenAt: string
  rules: string[]
}

const rules = ['仅限购买线索时使用', '每条线索限用{1张}', '线索退款后，优惠券自动退回']

const kinds = [
  { name: '线索立减券', amount: 10, minimum: 20, days: 7, count: 3 },
  { name: '新客专享券', amount: 5, minimum: 0, days: 15, count: 1 },
  { name: '大额线索券', amount: 30, minimum: 80, days: 15, count: 1 },
  { name: '周年庆券', amount: 8, minimum: 0, days: -3, count: 1 },
]

export const coupons = new Collection<Coupon>(78001, ofMerchant, () =>
  merchants
    .all()
    .filter(({ storeId }) => storeId)
    .flatMap(({ id: merchantId }) =>
      kinds.flatMap(({ days, count, ...kind }) =>
        Array.from({ length: count }, () => ({
          ...kind,
          merchantId,
          until: inDays(days, 23, 59),
          givenAt: daysAgo(1, 9),
          rules,
        })),
      ),
    ),
)
