import { Collection, ofPerson, type Key } from '../store'

/** Money that came in through a web page. */
export type Receipt = {
  id: Key
  kind: 'recharge' | 'private'
  /** Of a recharge the merchant, else the order or project that was paid for. */
  objectId: string
  payer: string
  amount: number
  photos: string[]
  accountId: Key
  time: string
  /** The number of the order that was paid. */
  orderNo?: string
}

export const receipts = new Collection<Receipt>(63001, ofPerson, () => [])
