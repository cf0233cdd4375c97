import type { SpuMapping } from './device'
import type { AddressRecord, Amount, FileRecord, HeldId, Id, Sparse } from './shared'

export type NoticePerson = Sparse<{ personName: string; phoneNo: string }>

/** A site. Some servers call its position by whole names. */
export type NoticeAddress = AddressRecord & Sparse<{ latitude: Amount; longitude: Amount }>

/** One demanded model of a notice. */
export type NoticeDeviceRequirement = Sparse<{
  customerSellItemId: Id
  customerSellItemName: string
  count: Amount
  tags: string[]
  enterNoticeNote: string
  spuMapping: SpuMapping
  /** What is to be fitted to each of them. */
  refitStoppers: Sparse<{ refitItemFullName: string; refitItemDisplayName: string }>[]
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
  /** It was inspected on the site, having come without a carrier's vehicle. */
  deviceChecked: boolean
  enterCheckResultErrNum: number
  canRepair: boolean
  /** "CHECK" once it was inspected before it left the site. */
  status: string
  /** The `status` of a machine that leaves on a vehicle: "EXIT_CHECKED", then "EXITED". */
  serviceOrderStatus: string
  exitCheckResultErrNum: number
  /** It was scanned to be inspected. The app says so, not the server. */
  checking: boolean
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
  exitConfirmed: boolean
  leaseBeginTime: string
  leaseEndTime: string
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

/** So many machines of one type that are to leave a site. */
export type ExitDeviceLine = NoticeDeviceRequirement &
  Sparse<{
    /** How many of them were inspected. */
    verifiedCount: number
    /** The inspected machines. */
    deviceInstanceInfos: NoticeDeviceInstance[]
  }>

/** The taking over of the machines that leave, on one vehicle or all together. */
export type ExitWorkOrder = Sparse<{
  /** The vehicle's `transportWorkOrderId`. */
  ticketId: Id
  deliveryTicketId: Id
  leaseEndTime: string
  delivererName: string
  confirmOrder: NoticeConfirmOrder
}>

/** What a machine that came back will cost the customer. */
export type ExitDamage = Sparse<{
  id: Id
  amount: Amount
  status: string
  statusDesc: string
  deviceInstanceInfo: Sparse<{ customerSellItemName: string; selfNo: string }>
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
  projectAddress: NoticeAddress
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
  /** The id of the carrier order, once there is one. */
  transportId: Id
  warehouseTicketId: Id
  canUpdateLeaseTime: boolean
  enterSiteRequirementNote: string
  enterDeviceList: NoticeDeviceRequirement[]
  /** What the platform's carriers bring. */
  transportWorkOrderList: NoticeVehicle[]
  /** What comes without the platform's carriers. */
  noticeTicketOrderDevices: NoticeGroup[]
  deliveryOrderDetailVOList: NoticeDelivery[]
  exitDeviceList: ExitDeviceLine[]
  /** Every machine was inspected before it left. */
  isAllCheck: boolean
  /** The customer has confirmed the exit. */
  isConfirmExit: boolean
  actualReleaseTime: string
  exitWorkOrder: ExitWorkOrder
  exitWorkOrders: ExitWorkOrder[]
  exitDamageInfoList: ExitDamage[]
  note: string
  /** An excavator merchant's machines. */
  noticeTicketDeviceInfoList: ExcavatorMachine[]
  /** What the server allows: "OP_SIGN_NOTICE" to sign the confirmation. */
  ops: (string | null)[]
  /** Codes of what may be done with it now. */
  buttons: (string | null)[]
}>

/** What the server says before a notice is changed. */
export type OperationCheck = Sparse<{ operable: boolean; noOperableMsg: string; operableMsg: string }>

/** Why a notice may be cancelled. */
export type CancelReason = Sparse<{ code: string; desc: string }>

/** What a merchant has settled about his notices. */
export type MerchantRule = Sparse<{
  /** Set when machines come and leave at certain hours only. */
  noticeTicketLimitationRules: unknown
  /** Freight must come from the calculation while one is possible. */
  standardFreightCost: boolean
}>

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
  /** Its work for the order, by which it is billed. */
  serviceOrderId: Id
  leaseBeginTime: string
  leaseEndTime: string
  /** How many hours it has run. */
  runningTime: Amount
}>

/** One machine of an excavator merchant's notice, with what is said of it there. */
export type ExcavatorMachine = Sparse<{
  skuName: string
  tags: string[]
  appurtenance: string
  canCheckDevice: boolean
  deviceInstanceInfo: ExcavatorDevice
  deviceFmsInfo: ExcavatorDevice
  /** Who brings it. */
  deviceTmsInfo: Sparse<{ licensePlate: string; driverName: string; driverPhone: string }>
}>

/** Who confirms an excavator merchant's notice, and to whom. */
export type ExcavatorParties = Sparse<{
  merchantCustomerId: Id
  partyAName: string
  partyBName: string
  /** The parties' names on an exit notice. */
  lessorSignSubjectName: string
  lesseeSignSubjectName: string
  /** `identityType` 2 is a person, who may have his identity card on file. */
  partyBSignatory: Sparse<{ identityType: number; hasIdentity: boolean }>
}>

/** So many excavators of a variant. */
export type ExcavatorRequirement = Sparse<{
  skuName: string
  count: Amount
  tags: string[]
  /** Which further attachments are wanted. */
  appurtenance: string
}>

/** What entries and exits of an excavator merchant have in common. */
export type ExcavatorNotice = ExcavatorParties &
  Sparse<{
    noticeId: Id
    /** 10 machines are being chosen or inspected, 20 dispatched, 30 the customer has to confirm, 40 done. */
    processCode: number
    processDesc: string
    noticeTypeDesc: string
    cancelRemark: string
    projectName: string
    /** 1 the merchant's own lorries, 2 the customer collects */
    logisticsMethod: number
    logisticsMethodDesc: string
    orderId: Id
    orderCode: string
    salesBdName: string
    salesBdPhone: string
    noticeTicketDeviceInfoList: ExcavatorMachine[]
    remark: string
    /** The signed confirmation. */
    confirmOrderFileList: FileRecord[]
    buttons: (string | null)[]
  }>

/** An excavator merchant's entry notice. */
export type ExcavatorEnterNotice = ExcavatorNotice &
  Sparse<{
    useCarAddress: AddressRecord
    receiverOnSite: NoticePerson
    deliveryDate: string
    enterDeviceList: ExcavatorRequirement[]
  }>

/** A machine that leaves an excavator merchant's customer. */
export type ExitNoticeDeviceExcavator = Sparse<{
  skuName: string
  tags: string[]
  /** Which further attachments came with it. */
  appurtenance: string
  hasChecked: boolean
  checkResultErrNum: number
  enterDeliveryDate: string
  /** The last day that is billed. */
  leaseEndDate: string
  serviceOrderId: Id
  deviceInstance: ExcavatorDevice & Sparse<{ qrcodeNo: string; selfNo: string; deviceNo: string }>
}>

/** An excavator merchant's exit notice. */
export type ExitNoticeExcavator = ExcavatorNotice &
  Sparse<{
    projectAddress: AddressRecord
    contactName: string
    contactPhone: string
    estimatedLeaseEndDate: string
    ableEditLeaseEndDate: boolean
    devices: ExitNoticeDeviceExcavator[]
  }>

/** Between which days a machine's lease may end; open on a side that is missing. */
export type LeaseEndRule = Sparse<{ begin: string; end: string }>

/** What the rows of an excavator merchant's entry and exit notices have in common. */
export type ExcavatorNoticeRow = Sparse<{
  noticeId: Id
  projectName: string
  processDesc: string
  lesseeSignSubjectName: string
  lesseeSignerName: string
  /** Machines have to be refitted. */
  refitMark: boolean
  /** 1 the merchant, 2 the customer collects */
  logisticsMethod: number
  buttons: (string | null)[]
}>

/** So many machines of a model on such a row. */
export type ExcavatorNoticeModel = Sparse<{ imageUrl: string; skuName: string; count: Amount }>

export type ExitNoticeListItemExcavator = ExcavatorNoticeRow &
  Sparse<{ estimatedLeaseEndDate: string; skuDevices: ExcavatorNoticeModel[] }>

/** Whether a machine's days on site are in a bill already, and whether the customer has confirmed that. */
export type DeviceBilling = Sparse<{ hasBilling: boolean; hasConfirmed: boolean }>

/** A row of the work list of notices. */
export type NoticeListItem = Sparse<{
  noticeId: Id
  noticeType: string
  noticeStatus: string
  noticeStatusDesc: string
  projectName: string
  projectAddress: AddressRecord
  enterSiteTime: string
  releaseTime: string
  receiverOnSite: NoticePerson
  deviceRequirements: NoticeDeviceRequirement[]
  requirementNote: string
  /** Machines have to be refitted. */
  refitMark: boolean
  logisticsMethods: number
  driverDelivery: boolean
  transportId: Id
  warehouseTicketId: Id
  buttons: (string | null)[]
}>
