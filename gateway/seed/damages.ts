import { Collection, ofMerchant, type Key } from '../store'
import { deliveries } from './deliveries'
import { EXCAVATOR_MERCHANT } from './merchants'
import { notices } from './notices'

/** What a machine that came back from a site will cost the customer. */
export type Damage = {
  id: Key
  merchantId: Key
  noticeId: Key
  machineId: Key
  /** None before somebody has looked at it. */
  amount?: number
}

export const damages = new Collection<Damage>(68001, ofMerchant, (random) =>
  deliveries
    .all()
    .filter(({ arrivedAt, merchantId }) => arrivedAt && merchantId !== EXCAVATOR_MERCHANT)
    .flatMap(({ noticeId, merchantId }) => {
      const { kind, machineIds } = notices.get(noticeId)
      const [first, second] = kind === 'EXIT_NOTICE' ? machineIds : []
      return [
        ...(first ? [{ merchantId, noticeId, machineId: first, amount: random.int(3, 40) * 50 }] : []),
        ...(second ? [{ merchantId, noticeId, machineId: second }] : []),
      ]
    }),
)
