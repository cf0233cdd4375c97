import { Collection, ofMerchant, ofPlatform, type Key } from '../store'
import { daysAgo, inDays } from '../time'
import { SETTLED_MERCHANT } from './merchants'

/** Sells a card that takes something off every lead which it fits. */
export type CardPack = {
  id: Key
  name: string
  price: number
  /** What the platform takes off for a while. */
  discount: number
  days: number
  /** What its card takes off a lead at most. */
  perLead: number
  /** Empty: all. */
  cities: string[]
  categories: string[]
  note: string
}

export const cardPacks = new Collection<CardPack>(79001, ofPlatform, () => [
  {
    name: '剪叉车线索周卡',
    price: 69,
    discount: 20,
    days: 7,
    perLead: 10,
    cities: ['武汉市'],
    categories: ['剪叉车'],
    note: '每条线索最高减10元',
  },
  {
    name: '全品类线索月卡',
    price: 199,
    discount: 0,
    days: 30,
    perLead: 15,
    cities: [],
    categories: [],
    note: '每条线索最高减15元',
  },
  {
    name: '高空设备线索季卡',
    price: 459,
    discount: 60,
    days: 90,
    perLead: 20,
    cities: ['武汉市', '鄂州市', '黄石市'],
    categories: ['剪叉车', '臂车'],
    note: '每条线索最高减20元',
  },
])

/** A card that a merchant has bought. */
export type Card = {
  id: Key
  merchantId: Key
  packId: Key
  boughtAt: string
  from: string
  until: string
  /** The part of its price that WeChat took. */
  fromWechat?: number
  refundedAt?: string
}

const own = (pack: number, from: number, until: number, rest: Partial<Card> = {}) => ({
  merchantId: SETTLED_MERCHANT,
  packId: cardPacks.all()[pack]!.id,
  boughtAt: daysAgo(Math.max(from, 1)),
  from: daysAgo(from),
  until: inDays(until, 23, 59),
  ...rest,
})

export const cards = new Collection<Card>(81001, ofMerchant, () => [
  own(0, 5, 2),
  own(0, -2, 9),
  own(0, 40, -33),
  own(1, 12, 18, { refundedAt: daysAgo(11) }),
])
