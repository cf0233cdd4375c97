import { Collection, ofMerchant, type Key } from '../store'

/** A contract that somebody has signed on a web page. */
export type Signing = {
  id: Key
  merchantId: Key
  /** The order's. */
  objectId: string
  signer: string
  remark: string
  photos: string[]
  time: string
}

export const signings = new Collection<Signing>(62001, ofMerchant, () => [])
