import type { Amount, Id, Sparse } from './shared'

/** What a card is good for. */
export type CardInfo = Sparse<{
  cardName: string
  pricePerDay: Amount
  discountDesc: string
  useCityScopeDesc: string
  useCategoryScopeDesc: string
  effectDay: Amount
  expireDay: Amount
  /** "FIXED": the named ones only. */
  cityInfoUsedScope: Sparse<{ cityUsedScopeType: string }>
  cityNames: string[]
  categoryInfoUsedScope: Sparse<{ categoryUsedScopeType: string }>
  categoryNames: string[]
}>

/** A card that lowers the price of the merchant's leads. */
export type CardInstance = Sparse<{
  id: Id
  cardName: string
  /** 1 waits for its first day, 2 in effect, 3 expired, 4 refunded. */
  instanceStatus: number
  instanceStatusDesc: string
  purchaseTime: string
  effectTime: string
  invalidTime: string
  refundTime: string
  leaveDay: Amount
  /** Why it can't be used on the lead in question, and what it takes off that one. */
  invalidReasons: string
  discountAmount: Amount
  cardInfo: CardInfo
}>

/** A pack on sale; its first card is what it holds. */
export type CardPackage = Sparse<{
  id: Id
  originPrice: Amount
  discountPrice: Amount
  amountOfDiscount: Amount
  cardInfos: CardInfo[]
  /** What its card would take off the lead in question, and what that one would cost. */
  useCardPackageDiscountAmount: Amount
  userCardPackageLeadsInfoPrice: Amount
}>

export type CouponInstance = Sparse<{
  id: Id
  name: string
  discountAmount: Amount
  fullMinusRuleDesc: string
  validEndTime: string
  usageRules: string[]
  /** "PENDING" may be used, "REDEEMED" has been, "EXPIRED". */
  redeemStatus: string
  /** Why it can't be used on the lead in question. */
  unavailableReason: string
}>

/** One use of a card; `useType` is "REFUND" when its lead was given back. */
export type CardUseRecord = Sparse<{ useType: string; useTime: string; discountAmount: Amount }>

export type PayInfo = Sparse<{ paymentAmount: Amount; paymentChannel: string; paymentMethod: string }>

/** Goes back to the server with the purchase, as it came; of the payments by method only those of the chosen one. */
export type PaymentConfirm = { [member: string]: unknown } & PaymentSums

export type PaymentSums = Sparse<{
  paymentAmount: Amount
  availableBalanceAmount: Amount
  /** "ACCOUNT", "WECHAT" or "ACCOUNT_AND_WECHAT". */
  combinationPayInfoMap: { [method: string]: PayInfo[] | null | undefined }
}>

/** What a lead costs as it is about to be bought, with what is laid against its price. */
export type LeadPaymentQuote = Sparse<{
  standardPrice: Amount
  discountedPrice: Amount
  amountOfDiscount: Amount
  cardInstance: CardInstance
  optimalCardInstance: CardInstance
  cardPackage: CardPackage
  couponDiscountInfo: Sparse<{ couponInstances: CouponInstance[] }>
  optimalCouponDiscountInfo: Sparse<{ optimalCouponInstances: CouponInstance[] }>
  paymentConfirm: PaymentConfirm
}>

export type CardPackageQuote = Sparse<{ cardPackage: CardPackage; paymentConfirm: PaymentConfirm }>

/** An order, which goes back to the server as it came when WeChat doesn't pay it. */
export type PlacedOrder = { [member: string]: unknown } & Sparse<{
  /** For WeChat alone. */
  wechatAppPaySecretInfo: Record<string, unknown>
}>
export type PurchaseReply = Sparse<{ placeOrder: PlacedOrder }>

export type CardsForLead = Sparse<{
  availableCount: Amount
  availableCardInstanceDiscountPrices: CardInstance[]
  unAvailableCount: Amount
  unAvailableCardInstanceDiscountPrices: CardInstance[]
}>
export type CouponCounts = Sparse<{ availableCouponCount: Amount; unavailableCouponCount: Amount }>
