import { Collection, ofMerchant, type Key } from '../store'
import { inDays } from '../time'
import { STORE_MERCHANT } from './merchants'

/** What the platform charges a merchant for its services. */
export type ServiceCharge = {
  id: Key
  merchantId: Key
  name: string
  serviceChargeAmount: string
  isConfirmed?: boolean
}

export const serviceCharges = new Collection<ServiceCharge>(13501, ofMerchant, () => [
  {
    merchantId: STORE_MERCHANT,
    name: `${inDays(-30).slice(0, 7).replace('-', '年')}月平台服务费账单`,
    serviceChargeAmount: '12860.50',
  },
])
