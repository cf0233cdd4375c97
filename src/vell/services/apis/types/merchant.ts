import type { AddressRecord, Amount, FileRecord, Id, Sparse } from './shared'

/** The merchant's storefront figures. A reply to a partial question carries only the parts asked for. */
export type MerchantMetrics = Sparse<{
  /** The merchant may buy on the platform: wallet and invoices show. */
  isInCommercializationRange: boolean
  serviceFeeNotificationEnabled: boolean
  storeId: Id
  storeName: string
  leadsRecordNum: number
  leadsCenterNum: number
  storeCityRank: StoreCityRank
  signUpToday: boolean
  completeRant: Sparse<{ rate: Amount; unCompleteColumns: string[] }>
  customerCallNotAnswer: number
  storeMainPic: StoreMainPic
  storeEffectiveMainPics: FileRecord[]
  fundAccountVO: FundAccount
  takeOrderStatusVO: TakeOrderStatus
  cardInstanceCount: number
  canPurchaseCardPackageCount: number
  couponCount: number
  addressModel: AddressRecord
}>

export type StoreCityRank = Sparse<{
  cityName: string
  cityCode: Id
  rank: Amount
  allCount: Amount
  /** The direction of the last change. */
  trend: number
  changeRank: Amount
  updateTime: unknown
}>

export type StoreMainPic = Sparse<{
  hasUpload: boolean
  /** 0 none uploaded, 1 under review, 3 rejected. */
  checkStatus: number
  checkStatusDesc: string
  checkRemark: string
}>

export type FundAccount = Sparse<{
  totalBalance: Amount
  availableBalance: Amount
  addedFrozenAmount: Amount
  deductedFrozenAmount: Amount
}>

export type TakeOrderStatus = Sparse<{
  /** The assistant that takes orders is offered. */
  gray: boolean
  /** 2: switched on. */
  takeOrderStatus: number
  amountInsufficient: boolean
  todayOrderNum: number
  todayAmount: Amount
  totalOrderNum: number
}>

/** What the platform already knows of a merchant that has not settled in. */
export type MerchantFootprint = Sparse<{
  merchantName: string
  areaAddressModel: AddressRecord
  storeBusinessScopeModel: Sparse<{ categoryName: string }>[]
}>

/** An advertisement: `content` is the JSON text of an `AdContent`. */
export type AdReply = Sparse<{
  content: string
  unEffectiveTime: string | number
  taskId: Id
  materialId: Id
}>

export type AdContent = Sparse<{ image: string; direct_uri: string }> & Record<string, unknown>

export type CouponGroup = Sparse<{
  name: string
  fullMinusRuleDesc: string
  discountAmount: Amount
  couponCount: number
  expireDayDesc: string
}>

/** A card of the storefront's tabs; `type` chooses the component, which reads the members it knows. */
export type TangramCard = Sparse<{
  type: string
  cardId: Id
  /** Class names or a style record. */
  style: string | Record<string, unknown>
  textStyle: string | Record<string, unknown>
  title: string
  subTitle: string
  desc: string
  moreText: string
  emptyText: string
  /** `params` is a record or its JSON text. */
  action: Sparse<{ pageName: string; params: string | Record<string, unknown> }>
  /** The cards of a group, or what a single card shows. */
  data: unknown
  layout: string
  itemMode: string
  itemWidth: number
  itemGap: number
  height: Amount
  businessParams: string
}>

/** What shops deal in, in two levels. */
export type ServiceCategory = Sparse<{ id: Id; name: string; url: string; subNode: ServiceCategory[] }>

/** A first-level category of a shop with what it offers in it. */
export type BusinessScopeEntry = Sparse<{
  firstCategoryId: Id
  secondCategoryInfoList: SecondCategoryEntry[]
}>

export type SecondCategoryEntry = Sparse<{
  secondCategoryId: Id
  categoryPhotos: FileRecord[]
  modelRangeList: ModelRange[]
  /** The category has models to choose from. */
  modelRangeFlag: boolean
}>

export type ModelRange = Sparse<{ id: Id; name: string }>

/** The photo at the head of the shop's page, which the platform reviews. */
export type MainPhoto = FileRecord &
  Sparse<{
    /** 1 under review, 2 approved, 3 rejected. */
    checkStatus: number
    /** Why it was rejected. */
    checkRemark: string
  }>

/** What a shop offers in a category: `level` 1 is a first-level one, 2 lies below `parentId`. */
export type ShopCategory = Sparse<{
  categoryId: Id
  level: number
  parentId: Id
  storeBusinessScopeModel: FileRecord[]
  modelRangeList: ModelRange[]
  modelRangeFlag: boolean
}>

/** The merchant's shop on the platform, as customers find it. */
export type StoreDetail = Sparse<{
  storeId: Id
  storeName: string
  storeMainImage: MainPhoto
  storePics: (FileRecord & Sparse<{ imgType: number }>)[]
  storeIntroduction: string
  /** Its warehouse. */
  address: AddressRecord
  storeInChargePersonPhone: string
  loginPhone: string
  storeTags: Sparse<{ tagId: Id }>[]
  inServiceAllCategoryDevice: ShopCategory[]
}>

export type ShopTag = Sparse<{ id: Id; tagDesc: string }>
