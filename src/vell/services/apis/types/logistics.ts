import type { NoticePerson, NoticeTrainee } from './notice'
import type { AddressRecord, Amount, Id, Sparse } from './shared'

/** A machine on a vehicle, or a place on it that still waits for one. */
export type LoadedMachine = Sparse<{
  /** The `deviceCustomerSellitemId` of its line. */
  deviceCustomerSpuId: Id
  /** None while the place waits. */
  deviceInstanceId: Id
  deviceNumber: string
  selfNo: string
  qrcodeNo: string
  factoryNo: string
  /** The driver has scanned it onto the vehicle. */
  loaded: boolean
  /** "EXIT_CHECKED", "EXITED", and so on. */
  status: string
  enterCheckResultErrNum: number
  exitCheckResultErrNum: number
  /** 1: borrowed from another store. */
  lendType: number
  /** It stands in for another machine. */
  hasDeviceReplace: boolean
}>

/** So many machines of an order's line that have to be moved. */
export type CarriedLine = Sparse<{
  deviceCustomerSellitemId: Id
  deviceName: string
  deviceImgUrl: string
  num: Amount
  deviceInstances: LoadedMachine[]
}>

export type LoadingInfo = Sparse<{
  contacts: string
  phone: string
  loadingTime: string | number
  loadingAddress: AddressRecord
}>

export type UnloadingInfo = Sparse<{
  contacts: string
  phone: string
  unloadingTime: string | number
  unloadingAddress: AddressRecord
}>

type Carriage = {
  expressOrderId: Id
  expressOrderCode: string
  storeName: string
  /** The driver hands the machines over in the store's name. */
  driverDelivery: boolean
  distanceStr: string
  loadingInfo: LoadingInfo
  unloadingInfo: UnloadingInfo
  deviceCustomerSellItems: CarriedLine[]
}

export type VehicleInfo = Sparse<{
  vehicleTypeId: Id
  vehicleType: string
  vehicleId: Id
  licensePlate: string
}>

/** A vehicle that was sent out for a carrier order. */
export type DispatchedVehicle = Sparse<{
  transportWorkOrderId: Id
  transportWorkOrderCode: string
  storeName: string
  vehicleInfo: VehicleInfo
  driverInfo: Sparse<{ id: Id; name: string; phone: string }>
  deviceCustomerSellItems: CarriedLine[]
}>

/** What a carrier has to move for one notice. */
export type CarrierOrder = Sparse<
  Carriage & {
    expressOrderStatus: string
    enableRedispatch: boolean
    /** "ENTER_NOTICE" or "EXIT_NOTICE" */
    noticeTicketType: string
    noticeTicketId: Id
    settleFreight: Amount
    /** What the handing over will cost, about. */
    driverDeliveryFee: Amount
    workOrderList: DispatchedVehicle[]
  }
>

/** What one vehicle moves of it. */
export type TransportWorkOrder = Sparse<
  Carriage & {
    transportWorkOrderId: Id
    transportWorkOrderCode: string
    transportWorkOrderStatus: string
    /** A value of `TRANSPORT_STAGE`. */
    stage: string
    noticeId: Id
    noticeType: string
    /** Why nothing can be done for the notice now. */
    noticeMsg: string
    vehicleInfo: VehicleInfo
    driverInfo: Sparse<{ id: Id; name: string; phone: string }>
    /** Minutes on the road. */
    duration: Amount
    dispatchTime: string
    driverTransportWorkOrderDeviceList: Sparse<{
      deviceCustomerSellitemId: Id
      serviceOrderDevice: Sparse<{
        customerSellItemId: Id
        deviceInstanceId: Id
        deviceCode: string
        selfNo: string
        qrcodeNo: string
        factoryNo: string
      }>[]
    }>[]
    /** The driver has to inspect the machines. */
    isCheckButton: boolean
    /** The customer has confirmed. */
    isConfirm: boolean
    sendConfirmNum: Amount
    deliveryOrderId: Id
    warehouseTicketId: Id
    logisticsCompanyId: Id
    partyBSignatory: NoticePerson
    trainerList: NoticeTrainee[]
  }
>

/** Whether a step of the driver counts, or why not. */
export type ClockReply = Sparse<{ result: boolean; info: string }>

/** A machine that may be loaded, and onto which line. */
export type VerifiedMachine = Sparse<{
  deviceCode: string
  deviceCustomerSellitemId: Id
  deviceInstanceId: Id
}>

export type LogisticsMerchant = Sparse<{
  id: Id
  name: string
  /** It has a price agreed with the merchant. */
  isCooperated: boolean
}>

/** What a carrier order starts from. */
export type CarrierOrderDraft = Sparse<{
  expressOrderCode: string
  loadingInfo: LoadingInfo
  unloadingInfo: UnloadingInfo
  deviceCustomerSellItemList: CarriedLine[]
  logisticsMerchants: LogisticsMerchant[]
}>

export type FreightEstimate = Sparse<{
  freight: Amount
  /** Kilometres. */
  distance: Amount
  devices: Sparse<{ name: string; num: Amount }>[]
  /** The vehicles for them. */
  strategies: Sparse<{ truck: Sparse<{ name: string }>; num: Amount }>[]
}>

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

/** The freight of an entry; `orderSameFlag`: it brings just what the order holds. */
export type EnterFreightReply = FreightReply & Sparse<{ orderSameFlag: boolean }>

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
