import { Collection, ofMerchant, type Key } from '../store'
import { daysAgo } from '../time'
import { EXCAVATOR_MERCHANT, STORE_MERCHANT } from './merchants'
import { placeAt, type Place } from './places'

/** Where machines stand for a while, beside the merchant's warehouses. */
export type StorageSite = {
  id: Key
  merchantId: Key
  name: string
  place: Place
  kind: 'TEMP' | 'MAINTENANCE' | 'TEMPORALLY'
  addedAt: string
}

const site = (merchantId: Key, name: string, index: number, kind: StorageSite['kind']) => ({
  merchantId,
  name,
  place: placeAt(index),
  kind,
  addedAt: daysAgo(90),
})

export const storageSites = new Collection<StorageSite>(71001, ofMerchant, () => [
  site(STORE_MERCHANT, '藏龙岛临时仓', 4, 'TEMP'),
  site(STORE_MERCHANT, '王家湾大修厂', 2, 'MAINTENANCE'),
  site(STORE_MERCHANT, '金银湖暂存地', 6, 'TEMPORALLY'),
  site(EXCAVATOR_MERCHANT, '庙山临时仓', 5, 'TEMP'),
  site(EXCAVATOR_MERCHANT, '沌口大修厂', 14, 'MAINTENANCE'),
])
