import { Collection, ofMerchant, type Key } from '../store'

/** A request to close a merchant's account. */
export type Closure = { id: Key; merchantId: Key; applyTime: string; state: 'PENDING' | 'WITHDRAWN' }

export const closures = new Collection<Closure>(13001, ofMerchant, () => [])
