import { Collection, ofMerchant, type Key } from '../store'

/** What somebody has signed on a web page: a contract, or machines taken back into the warehouse. */
export type Signing = {
  id: Key
  merchantId: Key
  kind: 'contract' | 'warehousing'
  /** The order or the notice. */
  objectId: string
  signer: string
  remark: string
  photos: string[]
  time: string
}

export const signings = new Collection<Signing>(62001, ofMerchant, () => [])
