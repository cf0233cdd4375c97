import type { Id } from './shared'

export type Identity = 'MERCHANT' | 'CUSTOMER' | 'LOGISTICS_PROVIDER' | 'OPERATOR'

export type UserInfo = {
  id?: Id
  phone?: string | null
  name?: string | null
  identity?: Identity | null
}

/** The store and the merchant that the user works for. */
export type UserExtra = {
  storeId?: Id | null
  merchantId?: Id | null
  merchantName?: string | null
  bizGroupCode?: Id | null
  bizTypeCode?: Id | null
  merchantBusinessType?: number | null
  settleInStatus?: number | null
  /** There while an application to settle in is under review. */
  settleInAuditId?: Id | null
  /** 1: the account is disabled. */
  enableStatus?: number | null
  storePics?: { url?: string | null }[] | null
  merchantRuleConfigVO?: { type?: Id | null } | null
  lat?: Id | null
  lng?: Id | null
  provinceCode?: Id | null
  cityCode?: Id | null
  districtCode?: Id | null
}

export type AuthorityItem = { permissionCode?: string | null }

export type PermissionNode = { permissionCode?: string | null; children?: PermissionNode[] | null }

export type LoginReply = { access_token?: string | null; token_type?: string | null }
