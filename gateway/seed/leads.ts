import { Collection, ofMerchant, ofPlatform, type Key } from '../store'
import { daysAgo } from '../time'
import { SETTLED_MERCHANT } from './merchants'
import { classes } from './models'
import { placeAt, type Place } from './places'

/** A customer's request on the lead market. */
export type Lead = {
  id: Key
  title: string
  place: Place
  /** Kilometres from the merchant's warehouse. */
  distance: number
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
}

const offers: Partial<Lead>[] = [
  {},
  { price: 0, tags: ['免费'] },
  { discount: 10, tags: ['限时优惠'] },
  { status: 3 },
  {},
  { status: 2 },
  { status: 5, isOverdue: true },
  { tags: ['急用'] },
]

export const leads = new Collection<Lead>(24001, ofPlatform, (random) => {
  const kinds = classes.all().filter(({ level }) => level === 2)
  return Array.from({ length: 36 }, (_, index) => {
    const place = placeAt(index * 3)
    return {
      title: `${place.districtName}${random.pick(kinds).name}${random.int(1, 6)}台`,
      place,
      distance: random.int(12, 480) / 10,
      publishedAt: daysAgo(Math.floor(index / 8), 17 - (index % 8)),
      entryDate: daysAgo(-random.int(1, 9)),
      price: random.pick([19, 29, 39, 59]),
      discount: 0,
      status: 1,
      hours: 48,
      isOverdue: false,
      tags: [],
      ...offers[index % offers.length],
    }
  })
})

/** A merchant's purchase of a lead: 10 paid, 20 refunded. */
export type LeadOrder = { id: Key; leadId: Key; merchantId: Key; status: number; time: string }

export const leadOrders = new Collection<LeadOrder>(25001, ofMerchant, () => [
  { leadId: '24005' as Key, merchantId: SETTLED_MERCHANT, status: 10, time: daysAgo(0, 10) },
  { leadId: '24008' as Key, merchantId: SETTLED_MERCHANT, status: 20, time: daysAgo(1, 15) },
])
