import { Collection, ofMerchant, type Key } from '../store'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { placeAt, type Place } from './places'

export type Warehouse = { id: Key; merchantId: Key; name: string; place: Place }

export const warehouses = new Collection<Warehouse>(5001, ofMerchant, () => [
  { merchantId: STORE_MERCHANT, name: '江夏庙山仓', place: placeAt(5) },
  { merchantId: STORE_MERCHANT, name: '东西湖吴家山仓', place: placeAt(7) },
  { merchantId: EXCAVATOR_MERCHANT, name: '藏龙岛停机场', place: placeAt(4) },
])
