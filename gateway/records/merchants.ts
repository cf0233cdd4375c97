import { Collection, ofPlatform, type Key } from '../store'
import { placeAt, type Place } from './places'

/** A merchant of the platform with its one store. Carriers are merchants without a store. */
export type Merchant = {
  id: Key
  name: string
  storeId: string
  storeName: string
  /** 1 rentals */
  bizGroupCode: number
  /** 3 franchise, 6 excavators */
  bizTypeCode: number
  /** 0 own store, 1 cooperation, 2 joined, 4 storefront only */
  businessType: number
  /** 4: settled in */
  settleInStatus: number
  /** The application under review. */
  settleInAuditId?: string
  /** 1: closed by the platform */
  enableStatus: number
  place: Place
  /** 3 aerial work, 4 piling, 5 concrete, 6 earthworks, 7 lorries, 8 lifting */
  mainCategory?: number
  /** What its staff don't want to see on their workbench, by permission code. */
  hiddenMenu?: string[]
}

export const SETTLED_IN = 4

/** Each merchant has one store. */
export const storeIdOf = (id: Key) => `2${id.slice(1)}`

const merchant = (
  id: Key,
  name: string,
  storeName: string,
  index: number,
  rest: Partial<Merchant> = {},
): Merchant => ({
  id,
  name,
  storeId: storeIdOf(id),
  storeName,
  bizGroupCode: 1,
  bizTypeCode: 3,
  businessType: 2,
  settleInStatus: 4,
  enableStatus: 0,
  place: placeAt(index),
  ...rest,
})

/** The store whose staff, machines and customers fill the seed, and the others who log in. */
export const STORE_MERCHANT = '1001' as Key
export const EXCAVATOR_MERCHANT = '1002' as Key
export const SETTLED_MERCHANT = '1003' as Key
export const NEW_MERCHANT = '1004' as Key
export const CLOSED_MERCHANT = '1005' as Key
export const CARRIER = '1006' as Key
/** A small merchant for tests of contracts, shop pages and handovers, which other tests must not notice. */
export const SMALL_MERCHANT = '1009' as Key
export const OTHER_CARRIERS = ['1007', '1008'] as [Key, Key]

export const merchants = new Collection<Merchant>(1001, ofPlatform, () => [
  merchant(STORE_MERCHANT, '武汉江城高空设备租赁有限公司', '江城设备武汉光谷店', 0),
  merchant(EXCAVATOR_MERCHANT, '湖北楚工挖掘机租赁有限公司', '楚工挖机江夏店', 4, { bizTypeCode: 6 }),
  merchant(SETTLED_MERCHANT, '武汉云梯机械设备有限公司', '云梯机械汉阳店', 2, { businessType: 4 }),
  merchant(NEW_MERCHANT, '武汉启程工程机械经营部', '启程工程机械', 6, { businessType: 4, settleInStatus: 0 }),
  merchant(CLOSED_MERCHANT, '武汉旧林吊装服务部', '旧林吊装', 8, { businessType: 4, enableStatus: 1 }),
  merchant(CARRIER, '武汉顺达工程物流有限公司', '顺达物流', 7, { storeId: '' }),
  merchant(OTHER_CARRIERS[0], '湖北长江吊装运输有限公司', '长江吊运', 3, { storeId: '' }),
  merchant(OTHER_CARRIERS[1], '鄂州百通货运代理有限公司', '百通货运', 1, { storeId: '' }),
  merchant(SMALL_MERCHANT, '武汉青山立信机械租赁有限公司', '立信机械青山店', 5),
])
