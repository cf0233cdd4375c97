import dayjs from 'dayjs'
import { picture } from '../platform/pictures'
import { Collection, ofMerchant, ofPlatform, partOf, type Key } from '../store'
import { minutesAgo } from '../time'
import { cardPacks, cards } from './cards'
import { coupons } from './coupons'
import { SETTLED_MERCHANT } from './merchants'
import { classes, models } from './models'
import { placeAt, type Place } from './places'

/** A customer's request on the lead market. */
export type Lead = {
  id: Key
  title: string
  place: Place
  publishedAt: string
  entryDate: string
  price: number
  /** What the platform takes off for a while. */
  discount: number
  /** 1 on offer, 2 withdrawn, 3 taken by another merchant, 5 expired */
  status: number
  /** Hours in which the customer may be called. */
  hours: number
  isOverdue: boolean
  /** What the customer says of the cancellation: 3 has found a machine. */
  cancelType?: number
  tags: string[]
  /** The customer's own number, which no merchant gets to see whole. */
  phone: string
  /** Whether he picks up when a merchant calls. */
  answers: boolean
  needs: { label: string; value: string; unit?: string }[]
  /** What he has sent of the machine that he has in mind. */
  photos: string[]
  isUrgent: boolean
  /** Few merchants are near him. */
  isRemote: boolean
  /** The merchants who have been shown it. */
  shownTo: Key[]
}

const offers: Partial<Lead>[] = [
  {},
  { price: 0, tags: ['免费'] },
  { discount: 10, tags: ['限时优惠'] },
  { status: 3 },
  { answers: false },
  { status: 2 },
  { status: 5, isOverdue: true },
  { tags: ['急用'], isUrgent: true, isRemote: true },
]

export const leads = new Collection<Lead>(24001, ofPlatform, (random) => {
  const kinds = classes.all().filter(({ level }) => level === 2)
  return Array.from({ length: 36 }, (_, index) => {
    const place = placeAt(index * 3)
    const kind = random.pick(kinds).name
    const amount = random.int(1, 6)
    const model = models.all().find(({ categoryName }) => categoryName === kind)
    return {
      title: `${place.districtName}${kind}${amount}台`,
      place,
      publishedAt: minutesAgo(12 + index * 95),
      entryDate: dayjs().add(random.int(1, 9), 'day').format('YYYY-MM-DD'),
      price: random.pick([19, 29, 39, 59]),
      discount: 0,
      status: 1,
      hours: 48,
      isOverdue: false,
      tags: [],
      phone: `139${String(27104513 + index * 70919).slice(-8)}`,
      answers: true,
      needs: [
        { label: '设备类型', value: kind },
        { label: '数量', value: String(amount), unit: '台' },
        { label: '租期', value: String(5 + (index % 6) * 5), unit: '天' },
      ],
      photos: model && index % 3 === 0 ? [picture.machine(model.shape)] : [],
      isUrgent: false,
      isRemote: false,
      shownTo: [],
      ...offers[index % offers.length],
    }
  })
})

/** How a merchant came to a lead: 10 paid, 20 refunded. */
export type LeadOrder = {
  id: Key
  leadId: Key
  merchantId: Key
  status: number
  time: string
  /** The customer called the merchant's shop: there was nothing to buy. */
  isCustomersCall?: boolean
  /** What was paid, and what had come off the price by a card and by a coupon. */
  paid: number
  /** The part of it that WeChat took, and gets back. */
  fromWechat?: number
  cardId?: Key
  cardDiscount?: number
  couponId?: Key
  couponDiscount?: number
  refundedAt?: string
}

const own = (leadId: string, minutes: number, rest: Partial<LeadOrder> = {}) => ({
  leadId: leadId as Key,
  merchantId: SETTLED_MERCHANT,
  status: 10,
  time: minutesAgo(minutes),
  paid: leads.get(leadId as Key).price,
  ...rest,
})

/** A purchase in which a card for scissor lifts and a coupon have taken something off the price. */
function withDeductions(leadId: string, minutes: number) {
  const order = own(leadId, minutes)
  const [card] = partOf(cards, SETTLED_MERCHANT)
  const coupon = partOf(coupons, SETTLED_MERCHANT).find(({ minimum }) => minimum <= order.paid)
  const { perLead: cardDiscount = 0 } = cardPacks.find(card?.packId) ?? {}
  const { amount: couponDiscount = 0 } = coupon ?? {}
  const deductions = { cardId: card?.id, cardDiscount, couponId: coupon?.id, couponDiscount }
  return { ...order, ...deductions, paid: order.paid - cardDiscount - couponDiscount }
}

export const leadOrders = new Collection<LeadOrder>(25001, ofMerchant, () => [
  own('24005', 31),
  own('24008', 640, { status: 20, refundedAt: minutesAgo(440) }),
  own('24013', 9),
  withDeductions('24024', 300),
  own('24021', 34),
  own('24025', 14, { isCustomersCall: true, paid: 0 }),
  own('24033', 1500, { isCustomersCall: true, paid: 0 }),
])

/** A call between a merchant and a lead's customer, by the number that the platform lends them. */
export type LeadCall = {
  id: Key
  merchantId: Key
  leadId: Key
  number: string
  time: string
  /** The merchant called, not the customer. */
  isOutgoing: boolean
  /** Seconds; 0 when nobody picked up. */
  duration: number
}

const call = (leadId: string, minutes: number, isOutgoing: boolean, duration = 0) => ({
  merchantId: SETTLED_MERCHANT,
  leadId: leadId as Key,
  number: lentNumber(leadId),
  time: minutesAgo(minutes),
  isOutgoing,
  duration,
})

/** Stands for the customer's number towards everybody who calls him. */
export const lentNumber = (leadId: string) =>
  `170${String(Number(leadId) * 3571)
    .slice(-8)
    .padStart(8, '6')}`

export const leadCalls = new Collection<LeadCall>(75001, ofMerchant, () => [
  call('24008', 630, true),
  call('24008', 590, true),
  call('24005', 26, true),
  call('24024', 290, true, 95),
  call('24024', 120, false, 48),
  call('24021', 29, true),
  call('24025', 14, false),
  call('24033', 1500, false),
])

/** Money that somebody wants back: 0 waits for the platform, 10 paid back, 20 refused. */
export type RefundStatus = 0 | 10 | 20

/** A merchant wants the price of a lead back. */
export type LeadRefund = {
  id: Key
  merchantId: Key
  orderId: Key
  status: RefundStatus
  reason: string
  note: string
  time: string
}

export const leadRefunds = new Collection<LeadRefund>(76001, ofMerchant, () => [])
