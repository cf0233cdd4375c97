import type { Identity, UserExtra, UserInfo } from '@/services/apis/types'
import { Collection, partOf, type Key, type Viewer } from '../store'
import { roles, type Role } from './authorities'
import {
  CARRIER,
  CLOSED_MERCHANT,
  EXCAVATOR_MERCHANT,
  merchants,
  NEW_MERCHANT,
  SETTLED_MERCHANT,
  SMALL_MERCHANT,
  STORE_MERCHANT,
} from './merchants'

/** Every account takes this SMS code. */
export const SMS_CODE = '246810'

/** Somebody who can log in; the store's staff are the accounts of its merchant. */
export type Account = {
  id: Key
  phone: string
  name: string
  identity: Identity
  role: Role
  merchantId?: Key
  /** Of his identity card, once he has shown it. */
  idCardNo?: string
  /** The phone from which he calls customers, where it is another one. */
  callPhone?: string
  /** The number that he has proven to be his own last. */
  provenPhone?: string
  /** Wants new messages read aloud. */
  hearsMessages?: boolean
  /** Where he was last, as his phone reports it. */
  location?: unknown
  /** Wants no more tips before he cleans a machine. */
  knowsCleaning?: boolean
  /** What the table at the start says of it; others of the same kind have none. */
  note?: string
}

const staff = (phone: string, name: string, role: Role, note?: string, merchantId = STORE_MERCHANT) => ({
  phone,
  name,
  role,
  note,
  merchantId,
  identity: 'MERCHANT' as const,
})

const logistics = (phone: string, name: string, role: Role, note?: string) => ({
  ...staff(phone, name, role, note, CARRIER),
  identity: 'LOGISTICS_PROVIDER' as const,
})

/** Who works for the same merchant. */
const ofColleagues = (account: Account, { id, merchantId }: Viewer) =>
  account.id === id || (Boolean(merchantId) && account.merchantId === merchantId)

export const accounts = new Collection<Account>(3001, ofColleagues, () => [
  staff('13800000001', '周建国', 'manager', '店长，全部权限'),
  staff('13800000002', '李晓彤', 'sales', '销售'),
  staff('13800000003', '王海涛', 'warehouse', '仓管'),
  staff('13800000004', '陈志强', 'repairer', '维修师傅'),
  logistics('13800000005', '刘大勇', 'driver', '司机'),
  logistics('13800000006', '孙丽萍', 'carrier', '物流商调度'),
  staff('13800000007', '赵立新', 'excavator', '挖机商户店员', EXCAVATOR_MERCHANT),
  staff('13800000008', '吴佳慧', 'merchant', '已入驻商户', SETTLED_MERCHANT),
  staff('13800000009', '郑启明', 'merchant', '新商户，进入入驻引导', NEW_MERCHANT),
  staff('13800000010', '林国栋', 'merchant', '已注销商户', CLOSED_MERCHANT),
  staff('13800000021', '张雨晨', 'sales', '销售，有 2000 条未读消息'),
  staff('13800000022', '黄俊杰', 'sales'),
  staff('13800000023', '何思远', 'sales'),
  staff('13800000024', '罗敏', 'sales'),
  staff('13800000025', '高翔', 'sales'),
  staff('13800000031', '马文斌', 'warehouse'),
  staff('13800000032', '胡志远', 'warehouse'),
  staff('13800000041', '郭永刚', 'repairer'),
  staff('13800000042', '谢建平', 'repairer'),
  staff('13800000071', '宋春雷', 'excavator', undefined, EXCAVATOR_MERCHANT),
  logistics('13800000051', '曹师傅', 'driver'),
  logistics('13800000052', '彭师傅', 'driver'),
  { ...staff('13800000061', '邓立信', 'manager', undefined, SMALL_MERCHANT), idCardNo: '420107198805120014' },
  staff('13800000062', '蒋小敏', 'sales', undefined, SMALL_MERCHANT),
  staff('13800000063', '沈国梁', 'sales', undefined, SMALL_MERCHANT),
])

/** Has more messages than anybody reads. */
export const BUSIEST = '13800000021'

export const accountOf = (phone: string) => accounts.all().find((account) => account.phone === phone)

/** Everybody who works for a merchant. */
export const staffOf = (merchantId: Key) => partOf(accounts, merchantId)

/** Whether his job gives him a right. */
export const holds = ({ role }: Account, right: string) =>
  roles[role].authorities.some((held) => held === right)

/** May have customers of his own: the sales staff, and who leads them. */
export const mayHaveCustomers = (account: Account) => holds(account, 'CUSTOMER_ADD')

/** Looks after customers before anything else. */
export const isSeller = ({ role }: Account) => role === 'sales' || role === 'excavator'

export const userInfo = ({ id, phone, name, identity }: Account): UserInfo => ({ id, phone, name, identity })

/** The store and the merchant behind an account; carriers have no store. */
export function userExtra({ merchantId, identity }: Account): UserExtra {
  const merchant = merchants.find(merchantId)
  if (!merchant || identity === 'LOGISTICS_PROVIDER') return {}
  const { place } = merchant
  return {
    storeId: merchant.storeId,
    merchantId: merchant.id,
    merchantName: merchant.name,
    bizGroupCode: merchant.bizGroupCode,
    bizTypeCode: merchant.bizTypeCode,
    merchantBusinessType: merchant.businessType,
    settleInStatus: merchant.settleInStatus,
    settleInAuditId: merchant.settleInAuditId,
    enableStatus: merchant.enableStatus,
    merchantRuleConfigVO: { type: 1 },
    lat: place.lat,
    lng: place.lng,
    provinceCode: place.provinceCode,
    cityCode: place.cityCode,
    districtCode: place.districtCode,
  }
}
