import type { SpuMapping } from './device'
import type { AddressRecord, Amount, FileRecord, HeldId, Id, Sparse } from './shared'

export type NoticePerson = Sparse<{ personName: string; phoneNo: string }>

/** One demanded model of a notice. */
export type NoticeDeviceRequirement = Sparse<{
  customerSellItemId: Id
  customerSellItemName: string
  count: Amount
  tags: string[]
  enterNoticeNote: string
  spuMapping: SpuMapping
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
  /** "VERIFIED" once it was inspected on the site. */
  deviceTransportStatus: string
  /** The same, where no carrier's vehicle brings it. */
  deviceChecked: boolean
  enterCheckResultErrNum: number
  canRepair: boolean
}>

/** A demanded model with the machines that were chosen for it. */
export type NoticeDeviceLine = Sparse<{
  customerSellItemDevice: NoticeDeviceRequirement
  deviceInstanceList: NoticeDeviceInstance[]
  checkedDeviceCount: number
}>

/** What a delivery brings to the site, with or without a carrier's vehicle. */
type NoticeLoad = {
  transportWorkOrderId: Id
  status: string
  deviceAllChecked: boolean
  /** The customer has confirmed it. */
  enterConfirmed: boolean
  leaseBeginTime: string
  /** When it reached the site. */
  unLoadingClockTime: string
  deliveryTicketId: Id
}

export type NoticeVehicle = Sparse<
  NoticeLoad & {
    transportWorkOrderCode: string
    vehicleInfo: Sparse<{ licensePlate: string; driver: Sparse<{ name: string }> }>
    transportDeviceList: NoticeDeviceLine[]
  }
>

/** Machines that the merchant brings or the customer fetches. */
export type NoticeGroup = Sparse<NoticeLoad & { noticeTicketDevices: NoticeDeviceLine[] }>

/** Somebody who was shown on the site how the machines work. */
export type NoticeTrainee = Sparse<{ id: Id; name: string; idCardNo: string; operationNo: string }>

/** The customer's word that the machines came or left. */
export type NoticeConfirmOrder = Sparse<{
  /** 90: it is complete. */
  status: number
  /** 1 online, 2 on paper, 3 without a signature */
  confirmType: number
  confirmTypeDesc: string
  confirmSubTypeDesc: string
  remark: string
  confirmFileList: FileRecord[]
}>

/** The handing over of one vehicle's machines, or of a notice's without vehicles. */
export type NoticeDelivery = Sparse<{
  /** The vehicle's `transportWorkOrderId`, when the type is "TRANSPORT_WORK_ORDER". */
  ticketId: Id
  ticketType: string
  deliveryOrderId: Id
  delivererName: string
  enterTrainerVOList: NoticeTrainee[]
  confirmOrder: NoticeConfirmOrder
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
  /** The carrier's driver hands the machines over for the store. */
  driverDelivery: boolean
  /** The carrier order's, once there is one. */
  transportId: Id
  warehouseTicketId: Id
  canUpdateLeaseTime: boolean
  enterSiteRequirementNote: string
  enterDeviceList: NoticeDeviceRequirement[]
  /** What the platform's carriers bring. */
  transportWorkOrderList: NoticeVehicle[]
  /** What comes without them. */
  noticeTicketOrderDevices: NoticeGroup[]
  deliveryOrderDetailVOList: NoticeDelivery[]
  /** What the server allows: "OP_SIGN_NOTICE" to sign the confirmation. */
  ops: (string | null)[]
  /** Codes of what may be done with it now. */
  buttons: (string | null)[]
}>

/** What the server says before a notice is changed. */
export type OperationCheck = Sparse<{ operable: boolean; noOperableMsg: string; operableMsg: string }>

/** Why a notice may be cancelled. */
export type CancelReason = Sparse<{ code: string; desc: string }>

/** Between which hours of which day machines may come or leave. */
export type TimeRuleRow = Sparse<{ dateStr: string; timeSlotStr: string; timeRangeStr: string }>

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

/** So many excavators of a variant. */
export type ExcavatorRequirement = Sparse<{
  skuName: string
  count: Amount
  tags: string[]
  /** Which further attachments are wanted. */
  appurtenance: string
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
  enterDeviceList: ExcavatorRequirement[]
  noticeTicketDeviceInfoList: Sparse<{
    skuName: string
    tags: string[]
    appurtenance: string
    canCheckDevice: boolean
    deviceInstanceInfo: ExcavatorDevice
    deviceFmsInfo: ExcavatorDevice
  }>[]
  remark: string
  /** The signed confirmation. */
  confirmOrderFileList: FileRecord[]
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
