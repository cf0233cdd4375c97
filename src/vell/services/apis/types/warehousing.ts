import type { ExcavatorNoticeModel, ExcavatorNoticeRow, NoticeDeviceInstance } from './notice'
import type { AddressRecord, Amount, FileRecord, Id, Sparse } from './shared'

/** A tab of the work list of notices: what is to be done with them. */
export type TodoTab = Sparse<{ code: string; desc: string }>

/** How many notices each tab holds, by its code. */
export type TodoCounts = Record<string, number | null | undefined>

export type EnterNoticeListItemExcavator = ExcavatorNoticeRow &
  Sparse<{ deliveryDate: string; enterDeviceList: ExcavatorNoticeModel[] }>

/** Whether a machine may go out for a notice. */
export type OutboundCheck = Sparse<{ checkFlag: boolean; lendingDevice: boolean }>

/** A machine's type, and its model. */
export type MatchedSpu = Sparse<{ firstSpuId: Id; secondSpuId: Id; secondSpuName: string }>

type NumberedDevice = Pick<NoticeDeviceInstance, 'deviceInstanceId' | 'selfNo' | 'qrcodeNo' | 'factoryNo'>

/** A machine that was picked to go out. */
export type OutboundDevice = NumberedDevice &
  Sparse<{
    /** 1: borrowed; it goes out without an inspection. */
    lendType: number
    checkRecordId: Id
    abnormalNum: number
    /** Its model, as far as this phone knows it. */
    modelId: Id
  }>

/** The machines that were picked for a type, as screens and web pages share them in the app's cache. */
export type OutboundSpuEntry = Sparse<{ spuId: Id; deviceInstances: OutboundDevice[] }>

/** So many machines of a type that went out of one warehouse. */
export type OutboundLine = Sparse<{
  sellItemId: Id
  sellItemName: string
  requireCount: number
  retrofitItemsVOList: Sparse<{ refitItemFullName: string }>[]
  deviceInstanceObjList: (NumberedDevice &
    Sparse<{ lendType: number; checkRecordId: Id; abNormalItemCount: number }>)[]
}>

export type OutboundSection = Sparse<{
  existLocationVO: Sparse<{ locationName: string; areaAddressModel: AddressRecord }>
  spuObjList: OutboundLine[]
}>

/** What has left the warehouses for a notice. */
export type OutboundTicket = Sparse<{
  totalDevice: number
  lendingTotalDevice: number
  ticketRequireDeviceObjList: OutboundSection[]
}>

/** A borrowed machine that is there to go out. Its further fields go back as they came. */
export type LentDevice = NumberedDevice & Sparse<{ signatoryFlag: boolean }>

/** A machine that comes back from a site. */
export type InboundDevice = NumberedDevice &
  Sparse<{
    deviceNo: string
    ticketDeviceStatus: string
    /** The inspection at its return. */
    checkRecordId: Id
    lendType: number
    needReorganize: boolean
  }>

/** So many machines of one type that come back. */
export type InboundGroup = Sparse<{
  sellItemId: Id
  sellItemName: string
  requireCount: number
  /** An empty record keeps the place of a machine that was taken off the list. */
  list: InboundDevice[]
}>

/** What comes back for an exit notice. */
export type InboundTicket = Sparse<{
  ticketId: Id
  totalCount: number
  signCount: number
  ticketRequireDeviceObj: InboundGroup[]
}>

/** Machines that were signed for together. */
export type InboundBatch = Sparse<{
  id: Id
  batchRecords: Sparse<{
    sellItemId: Id
    sellItemName: string
    sellItemImg: string
    requireCount: number
    list: Sparse<{ deviceNo: string }>[]
  }>[]
  batchImgs: Sparse<{ url: string }>[]
}>

/** An excavator merchant's machine that leaves his warehouse. */
export type OutboundDeviceExcavator = Sparse<{
  deviceInstanceId: Id
  skuId: Id
  skuName: string
  skuTags: string[]
  factoryNo: string
  /** 2: it belongs to a partner. */
  coordinationCode: number
  /** 1: another one may go in its place. */
  ticketDeviceStatus: number
  ticketDeviceStatusDesc: string
  hasChecked: boolean
  abnormalNum: number
  checkRecordId: Id
  logisticsCarNo: string
  driverName: string
  driverPhone: string
}>

export type OutboundTicketExcavator = Sparse<{
  ticketId: Id
  merchantId: Id
  ticketRequireDeviceObj: OutboundDeviceExcavator[]
}>

/** An excavator merchant's machine that comes back into his warehouse. */
export type InboundDeviceExcavator = Sparse<{
  deviceInstanceId: Id
  skuName: string
  ticketDeviceStatusDesc: string
  checkRecordId: Id
  abNormalItemCount: Amount
  factoryNo: string
  isCoordination: boolean
  tags: string[]
  licensePlate: string
  driverName: string
  driverPhone: string
}>

/** Which questions an inspection asks; 0 or none when there is nothing to inspect. */
export type InspectionTemplate = Sparse<{ templateId: Id }>

/** One of the user's warehouses, with what stands there. */
export type WarehouseRecord = Sparse<{
  warehouseId: Id
  warehouseName: string
  provinceName: string
  cityName: string
  districtName: string
  address: AddressRecord
  deviceTotalCount: number
  deviceIdleCount: number
  categoryNames: string[]
  /** In kilometres. */
  serviceRadius: Amount
  contacts: string
  phone: string
  remark: string
  images: FileRecord[]
}>
