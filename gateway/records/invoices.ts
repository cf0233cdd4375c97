import { Collection, ofMerchant, type Key } from '../store'

/** An invoice that was applied for. */
export type Invoice = {
  id: Key
  merchantId: Key
  projectId: Key
  customerId: Key
  type: string
  title: string
  amount: number
  time: string
}

export const invoices = new Collection<Invoice>(84001, ofMerchant, () => [])
