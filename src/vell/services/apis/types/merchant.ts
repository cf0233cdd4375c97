import type { Id } from './shared'

/** The merchant's storefront figures. A reply to a partial question carries only the parts asked for. */
export type MerchantMetrics = {
  isInCommercializationRange?: boolean | null
  serviceFeeNotificationEnabled?: boolean | null
  storeId?: Id | null
  storeName?: string | null
  leadsRecordNum?: number | null
  leadsCenterNum?: number | null
  storeCityRank?: StoreCityRank | null
  signUpToday?: boolean | null
  completeRant?: { rate?: Id | null; unCompleteColumns?: string[] | null } | null
  customerCallNotAnswer?: number | null
  storeMainPic?: StoreMainPic | null
  storeEffectiveMainPics?: unknown[] | null
  fundAccountVO?: FundAccount | null
  takeOrderStatusVO?: TakeOrderStatus | null
  cardInstanceCount?: number | null
  canPurchaseCardPackageCount?: number | null
  couponCount?: number | null
  addressModel?: { addressTitle?: string | null; address?: string | null } | null
}

export type StoreCityRank = {
  cityName?: string | null
  cityCode?: Id | null
  rank?: Id | null
  allCount?: Id | null
  trend?: number | null
  changeRank?: Id | null
  updateTime?: unknown
}

export type StoreMainPic = {
  hasUpload?: boolean | null
  checkStatus?: number | null
  checkStatusDesc?: string | null
  checkRemark?: string | null
}

export type FundAccount = {
  totalBalance?: Id | null
  availableBalance?: Id | null
  addedFrozenAmount?: Id | null
  deductedFrozenAmount?: Id | null
}

export type TakeOrderStatus = {
  gray?: boolean | null
  takeOrderStatus?: Id | null
  amountInsufficient?: boolean | null
  todayOrderNum?: number | null
  todayAmount?: Id | null
  totalOrderNum?: number | null
}
