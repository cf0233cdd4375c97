import type { AddressRecord, Amount, HeldId, Id, Sparse } from './shared'

export type NoticePerson = Sparse<{ personName: string; phoneNo: string }>

/** One demanded model of a notice. */
export type NoticeDeviceRequirement = Sparse<{
  customerSellItemName: string
  count: Amount
  tags: string[]
  enterNoticeNote: string
}>

/** One machine as notices, warehouse tickets and logistics carry it. */
export type NoticeDeviceInstance = Sparse<{
  deviceInstanceId: Id
  selfNo: string
  qrcodeNo: string
  factoryNo: string
  /** 1: borrowed from another store. */
  lendType: number
  /** It stands in for another machine. */
  hasDeviceReplace: boolean
  deviceTransportStatus: string
  enterCheckResultErrNum: number
  canRepair: boolean
}>

/** What a vehicle, or a delivery without one, brings to the site or takes from it. */
export type NoticeVehicle = Sparse<{
  transportWorkOrderId: Id
  transportWorkOrderCode: string
  status: string
  vehicleInfo: Sparse<{ licensePlate: string; driver: Sparse<{ name: string }> }>
  transportDeviceList: Sparse<{
    customerSellItemDevice: NoticeDeviceRequirement
    deviceInstanceList: NoticeDeviceInstance[]
  }>[]
  enterConfirmed: boolean
  leaseBeginTime: string
}>

/** What the screens around a notice need of it. */
export type NoticeKey = {
  noticeId: HeldId
  /** "ENTER_NOTICE" or "EXIT_NOTICE" */
  noticeType?: string | null
}

/** An entry notice brings an order's machines onto the site, an exit notice takes them off it. */
export type NoticeTicket = Sparse<{
  noticeId: Id
  /** "ENTER_NOTICE" or "EXIT_NOTICE" */
  noticeType: string
  noticeStatus: string
  noticeStatusDesc: string
  cancelRemark: string
  customerOrderId: Id
  orderCode: string
  merchantCustomerId: Id
  projectName: string
  projectAddress: AddressRecord
  constructionReceiver: NoticePerson
  partyBAuthorizers: NoticePerson[]
  salesBdName: string
  salesBdPhone: string
  estimatedEnterTime: string
  estimatedExitTime: string
  releaseTime: string
  /** 1 platform, 2 the customer collects, 3 the merchant delivers */
  logisticsMethods: number
  enterDeviceList: NoticeDeviceRequirement[]
  transportWorkOrderList: NoticeVehicle[]
  /** Codes of what may be done with it now. */
  buttons: (string | null)[]
}>

/** A machine in an excavator merchant's notice. */
export type ExcavatorDevice = Sparse<{
  deviceInstanceId: Id
  factoryNo: string
  /** Belongs to a partner. */
  coordination: boolean
  /** The day of its delivery, and between which days that may lie. */
  checkTime: string
  deliveryDateMin: string
  deliveryDateMax: string
  hasChecked: boolean
  checkResultErrNum: number
}>

/** An excavator merchant's entry notice. */
export type ExcavatorEnterNotice = Sparse<{
  noticeId: Id
  /** 10 machines are being chosen, 20 dispatched, 30 the customer has to confirm, 40 done. */
  processCode: number
  processDesc: string
  noticeTypeDesc: string
  cancelRemark: string
  projectName: string
  useCarAddress: AddressRecord
  receiverOnSite: NoticePerson
  logisticsMethodDesc: string
  orderId: Id
  orderCode: string
  salesBdName: string
  salesBdPhone: string
  deliveryDate: string
  enterDeviceList: Sparse<{ skuName: string; count: Amount; tags: string[] }>[]
  noticeTicketDeviceInfoList: Sparse<{
    skuName: string
    tags: string[]
    canCheckDevice: boolean
    deviceInstanceInfo: ExcavatorDevice
    deviceFmsInfo: ExcavatorDevice
  }>[]
  remark: string
  buttons: (string | null)[]
}>

/** Whether a machine's days on site are in a bill already, and whether the customer has confirmed that. */
export type DeviceBilling = Sparse<{ hasBilling: boolean; hasConfirmed: boolean }>

/** A row of the work list of notices. */
export type NoticeListItem = Sparse<{
  noticeId: Id
  noticeType: string
  noticeStatusDesc: string
  projectName: string
  projectAddress: AddressRecord
  enterSiteTime: string
  receiverOnSite: NoticePerson
  deviceRequirements: NoticeDeviceRequirement[]
  logisticsMethods: number
  buttons: (string | null)[]
}>
