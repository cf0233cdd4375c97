import { Collection } from '../store'
import { placeAt, type Place } from './places'

/** A merchant of the platform with its one store. */
export type Merchant = {
  id: string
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
}

const merchant = (
  id: string,
  name: string,
  storeName: string,
  place: number,
  rest: Partial<Merchant> = {},
): Merchant => ({
  id,
  name,
  storeId: `2${id.slice(1)}`,
  storeName,
  bizGroupCode: 1,
  bizTypeCode: 3,
  businessType: 2,
  settleInStatus: 4,
  enableStatus: 0,
  place: placeAt(place),
  ...rest,
})

/** The store whose staff, machines and customers fill the seed, and the others who log in. */
export const STORE_MERCHANT = '1001'
export const EXCAVATOR_MERCHANT = '1002'

export const merchants = new Collection<Merchant>(1001, () => [
  merchant(STORE_MERCHANT, '武汉江城高空设备租赁有限公司', '江城设备武汉光谷店', 0),
  merchant(EXCAVATOR_MERCHANT, '湖北楚工挖掘机租赁有限公司', '楚工挖机江夏店', 4, { bizTypeCode: 6 }),
  merchant('1003', '武汉云梯机械设备有限公司', '云梯机械汉阳店', 2, { businessType: 4 }),
  merchant('1004', '武汉启程工程机械经营部', '启程工程机械', 6, { businessType: 4, settleInStatus: 0 }),
  merchant('1005', '武汉旧林吊装服务部', '旧林吊装', 8, { businessType: 4, enableStatus: 1 }),
])
