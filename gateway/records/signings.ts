import { Collection, ofMerchant, type Key } from '../store'

/** That an order or an entry contract, whose id it has, was signed on a web page. */
export type Signing = { id: Key; merchantId: Key; time: string }

export const signings = new Collection<Signing>(62001, ofMerchant, () => [])
