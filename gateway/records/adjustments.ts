import { Collection, ofMerchant, type Key } from '../store'

/** What the staff have put on a month's bill by hand, or taken off it. */
export type Adjustment = {
  id: Key
  merchantId: Key
  projectId: Key
  customerId: Key
  /** "2026-11" */
  month: string
  name: string
  /** In yuan; below zero it reduces the bill. */
  amount: number
  note: string
}

export const adjustments = new Collection<Adjustment>(83001, ofMerchant, () => [])
