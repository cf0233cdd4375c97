import type { AddressRecord, Amount, FileRecord, Id, Sparse } from './shared'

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
  orderInfo: LeadOrderInfo
  /** `orderInfo.orderStatus`, in the records of bought leads. */
  orderStatus: number
  /** 99: the customer has cancelled. */
  b2cLeadsStatus: number
  /** 3: because a machine was found. */
  leadsCancelType: number
  /** The time limit in hours, and whether it has passed. */
  overShowTime: Amount
  overShowTimeFlag: boolean
}>

/** A merchant's purchase of a lead. */
export type LeadOrderInfo = Sparse<{
  orderId: Id
  orderCode: string
  /** Below 10 not paid yet, 20 refunded. */
  orderStatus: number
  /** Where the lead came from. */
  orderSourceDescToApplet: string
  paymentPrice: Amount
  amountOfDiscount: Amount
  cardDiscountAmount: Amount
  couponDiscountAmount: Amount
  paymentTime: string
  refundTime: string
  /** A refund may be asked for. */
  enableRefundFlag: boolean
  /** 0 waits for the platform, 10 refunded, 20 refused. */
  orderInfoRefund: Sparse<{ orderRefundId: Id; refundStatus: number }>
}>

/** A call between merchant and customer, by a number that stands for the customer's own. */
export type LeadCallRecord = Sparse<{
  /** The number that stands for the customer's, in the list of a lead's calls. */
  bindNum: string
  /** The number that stands for the customer's, in a taken lead's latest call. */
  virtuallyPhone: string
  dateTime: string
  /** 2: they talked. */
  callStatus: number
  callDuration: string
  callStatusDesc: string
  /** 2: the merchant called. */
  callType: number
}>

type FollowUp = Sparse<{
  issuedTime: string
  /** What the merchant should do next: 1 and 2 call until `suggestTime`, 3 too late, 4 to 6 call again. */
  tipsInfo: Sparse<{ tipsType: number; suggestTime: string }>
  /** The time by which the reply's other times are to be read. */
  serverCurrentTime: string
}>

/** A lead that the merchant has taken. */
export type LeadRecordItem = MarketLead &
  FollowUp &
  Sparse<{
    /** Calls in which they talked. */
    callCount: number
    phoneCard: LeadCallRecord
    orderSourceDescToApplet: string
  }>

/** What the customer says of the machine; 5 marks pictures. */
export type LeadParam = Sparse<{
  label: string
  value: Amount | Sparse<{ label: string }> | FileRecord[]
  unit: string
  fieldType: number
}>

export type LeadDetailRecord = MarketLead &
  FollowUp &
  Sparse<{
    /** The customer's own number: only its end may show, and it goes nowhere else. */
    consumerPhone: string
    bizExt: Sparse<{ deviceParams: LeadParam[] }>
    urgentFlag: boolean
    callDetailList: LeadCallRecord[]
  }>

/** Whether a refund may be asked for, and why not. */
export type RefundCheck = Sparse<{ refundEnable: boolean; scene: string; title: string; content: string }>

/** An article of the industry news. */
export type NewsArticle = Sparse<{
  id: Id
  title: string
  subTitle: string
  mainImage: string
  /** 2: featured. */
  type: number
  link: string
}>
