import type { AddressRecord, Amount, Id, Sparse } from './shared'

/** A customer's request that merchants may buy. Its prices are in yuan, 0 for a free one. */
export type MarketLead = Sparse<{
  leadId: Id
  /** The offer of this lead to this merchant. */
  merchantLeadRelationId: Id
  leadsDesc: string
  submitTimeAgoFromNow: string
  customDateDesc: string
  distance: string
  distanceCalcFlag: boolean
  leadUseDevicePlace: AddressRecord
  bizTags: Sparse<{ value: string; color: string; size: string }>[]
  displayOptimizeMatchDistance: boolean
  /** 2: shown to this merchant before. */
  leadsViewed: number
  standardPrice: number
  discountedPrice: number
  couponPrice: number
  cardInstancePrice: number
  /** 1: the time limit runs from the publication, else from the purchase. */
  leadsType: number
  /** 1 on offer, 2 withdrawn, 3 and 4 taken by another merchant, 5 expired. */
  leadsPurchaseStatus: number
  /** Below 10 not paid yet, 20 refunded. */
  orderInfo: Sparse<{ orderStatus: number }>
  /** The same, in the records of bought leads. */
  orderStatus: number
  /** 99: the customer has cancelled. */
  b2cLeadsStatus: number
  /** 3: because a machine was found. */
  leadsCancelType: number
  /** The time limit in hours, and whether it has passed. */
  overShowTime: Amount
  overShowTimeFlag: boolean
}>

export type PayInfo = Sparse<{ paymentAmount: Amount; paymentChannel: string; paymentMethod: string }>

/** What a purchase sends back unread, but for the payments by method. */
export type PaymentConfirm = { [member: string]: unknown } & Sparse<{
  combinationPayInfoMap: { [method: string]: PayInfo[] | null | undefined }
}>
