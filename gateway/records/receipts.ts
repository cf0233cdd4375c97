import { Collection, ofPerson, type Key } from '../store'
import { daysAgo } from '../time'
import { staffOf } from './accounts'
import { SETTLED_MERCHANT } from './merchants'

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

export const receipts = new Collection<Receipt>(63001, ofPerson, () =>
  staffOf(SETTLED_MERCHANT)
    .slice(0, 1)
    .map(({ id: accountId, name: payer }) => ({
      kind: 'recharge',
      objectId: SETTLED_MERCHANT,
      payer,
      amount: 500,
      photos: [],
      accountId,
      time: daysAgo(41),
    })),
)
