import { Collection, ofMerchant, type Key } from '../store'

/** What a merchant pays for something that he buys on the platform. */
export type Payment = {
  id: Key
  merchantId: Key
  total: number
  /** The part that WeChat takes; the rest comes from the balance. */
  fromWechat: number
  /** Closed: the merchant has given up, or WeChat has refused. */
  state: 'waiting' | 'paid' | 'closed'
  /** Names the payment towards WeChat. */
  prepayId: string
  /** Hands over what is paid for, or refuses when it can't be had any more. */
  deliver: (fromWechat: number) => void
}

export const payments = new Collection<Payment>(82001, ofMerchant, () => [])
