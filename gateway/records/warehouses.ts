import type { FileRecord } from '@/services/apis/types'
import { drawnPhoto } from '../platform/photos'
import { Collection, ofMerchant, type Key } from '../store'
import { accountOf } from './accounts'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { placeAt, type Place } from './places'

export type Warehouse = {
  id: Key
  merchantId: Key
  name: string
  place: Place
  /** Who answers for it. */
  keeperId?: Key
  /** As far as it sends machines, in kilometres. */
  reach?: number
  remark?: string
  photos?: FileRecord[]
}

export const warehouses = new Collection<Warehouse>(5001, ofMerchant, () => [
  {
    merchantId: STORE_MERCHANT,
    name: '江夏庙山仓',
    place: placeAt(5),
    keeperId: accountOf('13800000003')?.id,
    reach: 60,
    remark: '进仓请走东门，货车限高 4.5 米',
    photos: [drawnPhoto('warehouse'), drawnPhoto('forklift'), drawnPhoto('map-pinned')],
  },
  {
    merchantId: STORE_MERCHANT,
    name: '东西湖吴家山仓',
    place: placeAt(7),
    keeperId: accountOf('13800000031')?.id,
    reach: 80,
  },
  {
    merchantId: EXCAVATOR_MERCHANT,
    name: '藏龙岛停机场',
    place: placeAt(4),
    keeperId: accountOf('13800000007')?.id,
    remark: '晚上十点后停止进出',
  },
])
