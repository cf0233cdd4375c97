import type { RefitItem } from './business'
import type { SpuMapping } from './device'
import type { NoticeAddress } from './notice'
import type { Amount, Id, Sparse } from './shared'

/** Somebody on the site, as the order names him. */
export type SiteContact = Sparse<{ contactsName: string; contactsPhone: string }>

/** Where machines go or are fetched, with the text that is shown for it. */
export type SiteAddress = NoticeAddress & Sparse<{ detailedAddress: string }>

/** What every launch takes over from its order. */
type LaunchedOrder = {
  customerOrderId: Id
  storeId: Id
  merchantId: Id
  projectId: Id
  projectName: string
  customerName: string
  projectAddr: SiteAddress
  contactsList: SiteContact[]
}

/** A line of a lease order, of which machines are to come. */
export type EnterApplyDevice = Sparse<{
  customerOrderDeviceId: Id
  deviceName: string
  tags: string[]
  /** How many are to come now, and how many the order holds. */
  num: Amount
  orderDeviceNum: Amount
  /** The days for which they are expected to be used; the server wants them twice. */
  leasingDays: Amount
  unitValue: Amount
  remarks: string
  spuMapping: SpuMapping
  refitStoppers: RefitItem[]
  // The app's own.
  isCheck: boolean
  maxNum: number
  customerOrderDeviceName: string
}>

/** What a lease order still lets onto its site. */
export type EnterApplyInfo = Sparse<
  LaunchedOrder & {
    expDate: string
    expDateRemainDays: Amount
    /** The user has to know that the machines may stay no longer than that. */
    expReminder: boolean
    /** `LOGISTICS_METHODS` */
    logisticsMethods: number
    devices: EnterApplyDevice[]
  }
>

/** Whether the store has the machines of an entry. */
export type StockCheck = Sparse<{
  result: boolean
  deviceInfoList: Sparse<{ customerSellItemName: string; quantity: Amount }>[]
}>

/** What an excavator merchant's launches take over beside that. */
type LaunchedExcavatorOrder = LaunchedOrder & {
  bizType: Id
  bizGroup: Id
  /** `LOGISTICS_METHODS_EXCAVATOR` */
  logisticsMethod: number
  logisticsAmount: Amount
  firstContactsName: string
  firstContactsPhone: string
}

export type ExcavatorEnterApplyDevice = Sparse<{
  contractDeviceId: Id
  deviceName: string
  skuName: string
  tags: string[]
  count: Amount
  /** The machine itself is agreed: there is one. */
  deviceSNFlag: boolean
  useDays: Amount
  leasingDays: Amount
  entryDate: string | number
  /** Which further attachments are wanted. */
  appurtenance: string
  // The app's own.
  isCheck: boolean
  maxNum: number
  sellItemName: string
}>

export type ExcavatorEnterApplyInfo = Sparse<
  LaunchedExcavatorOrder & { devices: ExcavatorEnterApplyDevice[] }
>

/** So many machines of a type that may leave a site. */
export type ExitApplyDevice = Sparse<{
  customerSellItemId: Id
  customerSellItemName: string
  tags: string[]
  count: Amount
  maxCount: Amount
  haveDeviceOtherOrderMsg: string
  // The app's own.
  isCheck: boolean
}>

/** What a lease order has on its site. */
export type ExitApplyRecord = Sparse<
  LaunchedOrder & {
    /** `LOGISTICS_METHODS` */
    logisticsMethods: number
    /** The customer fetched the machines himself. */
    hasSelfPickupNotice: boolean
    applyDevices: ExitApplyDevice[]
  }
>

export type RentingDevices = Sparse<{
  remoteRentingDevices: Sparse<{
    customerSellItemName: string
    num: Amount
    /** `hasLending`: lent in from another merchant. */
    rentingDeviceInstances: Sparse<{ selfNo: string; hasLending: boolean }>[]
  }>[]
}>

/** An excavator on a site. */
export type ExcavatorExitApplyDevice = Sparse<{
  deviceInstanceId: Id
  deviceName: string
  factoryNo: string
  tags: string[]
  /** Which further attachments came with it. */
  appurtenance: string
  rentDays: Amount
  runningTime: Amount
  /** Belongs to a partner. */
  coordination: boolean
  /** How it came: `LOGISTICS_METHODS_EXCAVATOR`. */
  enterLogisticsMethods: number
  enterCheckTime: string
  count: Amount
  // The app's own.
  isCheck: boolean
  maxCount: Amount
  customerOrderDeviceName: string
}>

export type ExcavatorExitApplyRecord = Sparse<
  LaunchedExcavatorOrder & {
    orderId: Id
    contractId: Id
    releaseTime: string
    devices: ExcavatorExitApplyDevice[]
  }
>
