import type { AddressRecord, Amount, Id, Sparse } from './shared'

type Carriage = {
  expressOrderCode: string
  storeName: string
  /** The driver hands the machines over in the store's name. */
  driverDelivery: boolean
  distanceStr: string
  loadingInfo: Sparse<{ contacts: string; loadingTime: string | number; loadingAddress: AddressRecord }>
  unloadingInfo: Sparse<{ contacts: string; unloadingTime: string | number; unloadingAddress: AddressRecord }>
  deviceCustomerSellItems: Sparse<{ deviceImgUrl: string; deviceName: string; num: Amount }>[]
}

/** What a carrier has to move for one notice. */
export type CarrierOrder = Sparse<
  Carriage & {
    expressOrderId: Id
    expressOrderStatus: string
    enableRedispatch: boolean
    noticeTicketType: string
    noticeTicketId: Id
  }
>

/** What one vehicle moves of it. */
export type TransportWorkOrder = Sparse<
  Carriage & { transportWorkOrderId: Id; transportWorkOrderStatus: string }
>

export type LogisticsCounts = Sparse<{
  expressOrderStatistics: Sparse<{
    pendingExpressOrderCount: number
    processingExpressOrderCount: number
    completedExpressOrderCount: number
    unconfirmedExpressOrderCount: number
    canceledExpressOrderCount: number
  }>
  transportWorkOrderStatistics: Sparse<{
    pendingTransportWorkOrderCount: number
    processingTransportWorkOrderCount: number
    completedTransportWorkOrderCount: number
    unconfirmedTransportWorkOrderCount: number
    canceledTransportWorkOrderCount: number
  }>
}>

export type OrderTabCounts = Sparse<{
  servicingTabCountVo: Sparse<{ allCount: number; ingCount: number; endCount: number }>
}>

/** What the merchant's rules say of a time on site. */
export type NoticeTimeRule = Sparse<{
  operable: boolean
  noOperableMsg: string
  /** Parts of the message that stand out. */
  msgSymbols: string[]
  extendParams: Sparse<{ canStartTime: string }>
}>

/** What moving machines costs the customer, or why it cannot be told. */
export type FreightReply = Sparse<{ calcSuccess: boolean; freight: Amount; toast: string }>

/** A machine that could go to a site. */
export type AvailableDevice = AddressRecord &
  Sparse<{
    deviceInstanceId: Id
    factoryNo: string
    qrcodeNo: string
    /** Comes from another merchant. */
    coordination: boolean
    /** The one that the customer would like. */
    preDevice: boolean
    tags: string[]
    locationName: string
    /** Kilometres to the site, as the crow flies. */
    distance: Amount
    skuId: Id
    skuName: string
    sellItemId: Id
    orderDeviceId: Id
    deviceModel: string
    deviceNo: string
    deviceName: string
    warehouseId: Id
  }>

/** Who loads the machines at a place of the merchant. */
export type LoadContact = Sparse<{ userId: Id; userName: string; contactsPhone: string }>

/** A place of the merchant where machines stand. */
export type StorageLocation = Sparse<{
  id: Id
  name: string
  fullAddress: string
  showType: Id
  lat: Amount
  lng: Amount
}>

/** A machine as transfers between storage locations list it. */
export type TransferAsset = Sparse<{
  id: Id
  url: string
  factoryNo: string
  qrcodeNo: string
  /** Stands too far from the place that it leaves. */
  outDistance: boolean
}>

/** The entry notice over its dispatch. */
export type EnterDispatch = Sparse<{
  projectName: string
  useCarAddress: Sparse<{ addressName: string; fullAddress: string }>
  receiverOnSite: Sparse<{ personName: string; phoneNo: string }>
  deliveryDate: string | number
  /** The codes of `LOGISTICS_METHODS_EXCAVATOR`. */
  logisticsMethod: number
}>

/** The exit notice over its dispatch. */
export type ExitDispatch = Sparse<{
  projectName: string
  sourceLocation: Sparse<{ fullAddress: string }>
  contactName: string
  contactPhone: string
  estimatedLeaseEndDate: string | number
  estimatedStayDay: number
  logisticsMethod: number
  latestLeaveDate: string | number
  /** The machines stay on site for a while. */
  stayProjectSite: boolean
}>

/** Who brings machines to a site for the merchant. */
export type DeliveryParty = Sparse<{
  logisticsName: string
  logisticsPhone: string
  /** A badge beside the name. */
  label: string
}>
