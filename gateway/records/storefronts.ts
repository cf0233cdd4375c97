import { Collection, type Key, type Viewer } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { merchants, SETTLED_IN, SETTLED_MERCHANT } from './merchants'
import { startProfile, type ShopProfile } from './shopProfile'

/** Of which new leads the merchant wants to hear. */
export type LeadNews = 'all' | 'city' | 'none'

/** A merchant's shop on the platform: what it has, and how it stands in its city. */
export type Storefront = {
  /** The merchant's id. */
  id: Key
  rank: number
  rankChange: number
  rankedStores: number
  rankTime: string
  /** The day of the last check-in. */
  signedOn: string
  balance: number
  profile: ShopProfile
  takesOrders: boolean
  leadNews: LeadNews
  /** How many customers looked, and how many called, on each of the last days: yesterday first. */
  visits: number[]
  calls: number[]
  /** The beginner's tips that the merchant has followed. */
  guidesDone: string[]
  /** What he has done for his shop, or does not want to do. */
  todosDone: string[]
}

const ofItsMerchant = ({ id }: Storefront, { merchantId }: Viewer) => id === merchantId

const lastDays = (count: () => number) => Array.from({ length: 14 }, count)

/** The shop of a merchant who has just settled in: nobody has seen it, and it has no rank. */
export const newShop = (id: Key, profile: ShopProfile): Storefront => ({
  id,
  rank: 0,
  rankChange: 0,
  rankedStores: 286,
  rankTime: daysAgo(1, 23, 30),
  signedOn: '',
  balance: 0,
  profile,
  takesOrders: false,
  leadNews: 'all',
  visits: [],
  calls: [],
  guidesDone: [],
  todosDone: [],
})

export const storefronts = new Collection<Storefront>(1001, ofItsMerchant, (random) =>
  merchants.all().map(({ id, settleInStatus }) => ({
    ...newShop(id, startProfile(staffOf(id)[0]?.phone ?? '', id === SETTLED_MERCHANT)),
    ...(settleInStatus === SETTLED_IN && {
      rank: random.int(3, 120),
      rankChange: random.int(-6, 6),
      // What his purchases have left of the money that he has paid in.
      balance: id === SETTLED_MERCHANT ? 262 : 0,
      visits: lastDays(() => random.int(20, 60)),
      calls: lastDays(() => random.int(2, 9)),
    }),
  })),
)
