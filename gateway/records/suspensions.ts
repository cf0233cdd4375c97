import { Collection, ofMerchant, partOf, type Key } from '../store'
import { inDays } from '../time'
import { machines } from './machines'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'

/** A customer asks to pay nothing for a machine on the days on which his site stood still. */
export type Suspension = {
  id: Key
  merchantId: Key
  orderId: Key
  machineId: Key
  from: string
  days: number
  isConfirmed?: boolean
}

export const suspensions = new Collection<Suspension>(85001, ofMerchant, () =>
  [STORE_MERCHANT, EXCAVATOR_MERCHANT].flatMap((merchantId) =>
    partOf(machines, merchantId)
      .flatMap(({ id: machineId, orderId, status }) => {
        const from = inDays(-3).slice(0, 10)
        return orderId && status === 'inService' ? [{ merchantId, orderId, machineId, from, days: 3 }] : []
      })
      .slice(0, 2),
  ),
)
