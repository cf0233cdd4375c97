import type { CustomerRecord } from './customer'
import type { ModelCount } from './distribution'
import type {
  EnterApplyDevice,
  ExcavatorEnterApplyDevice,
  ExcavatorExitApplyDevice,
  ExitApplyDevice,
  SiteAddress,
} from './launch'
import type { CarriedLine, LoadedMachine, StorageLocation } from './logistics'
import type { MainPhoto, SecondCategoryEntry } from './merchant'
import type { ExitDeviceLine, NoticeAddress } from './notice'
import type { RepairPartLine } from './repair'
import type { AddressRecord, Amount, FileRecord, HeldId, Id, Sparse } from './shared'
import type { VisitRecord } from './visit'

// What several endpoints take, or a large form sends, where no record has the same fields.

/** Whose records are meant: a store's, and its merchant's. */
export type Owner = { storeId: Id; merchantId: Id }

/** The line of business, by its codes or their names. */
export type Trade = { bizGroup: Id; bizType: Id }

/** The same, as the services for machines and notices call it. */
export type TradeCodes = { bizGroupCode: Id; bizTypeCode: Id }

/** A text message with a code, and what it is for. */
export type SmsRequest = { mobile: string; smsType: string; webType: string }

// Lists and figures: what they are asked for.

/** The records of some of the staff. */
export type StaffSearch = Owner & { search: string; salesBdIds: Id[] }

export type ClueSearch = StaffSearch & { status: string; transferFilterStatus: string }

export type BusinessSearch = StaffSearch & Trade & { status: string }

export type CustomerSearch = Owner & {
  search: string
  excludeIds: HeldId[]
  /** What was chosen of each `QueryCondition`. */
  queryConditions: { parameterName: string; parameterValues: unknown[] }[]
}

/** The search box sends its text as name, as address and as salesman. */
export type ProjectSearch = AddressRecord & {
  projectName: string
  salesBdName: string
  checkWarehouseDistance: boolean
}

/** Sites around a point, or in a region. */
export type NearProjects = AddressRecord & { merchantId: Id; keyword: string; radius: number }

/** What was chosen of a `SearchDictionary`. */
export type DictionaryChoice = { deviceSearchDictionaryMap: Record<string, Id[]> }

export type FleetSearch = {
  brandIds: Id[]
  firstSpuIds: Id[]
  locationIds: Id[]
  warehouseIds: Id[]
  statusCode: Id
  lendingStatus: number[]
  statisticsType: number
}

/** The days that the sales board is about, and whose records count. */
export type SalesPeriod = {
  timeRange: string
  startDate: string
  endDate: string
  formatDataDuration: string
  salesBdIds: Id[]
}

/** Sorted by one of three figures: "0" the least first, "1" the most. */
export type ReceivableSearch = Trade & {
  merchantSignSubjectId: Id
  keyword: string
  salesBdIds: Id[]
  /** 1 by project, 2 by customer. */
  statisticsType: number
  sortUnpaidAmount: string
  sortOverdueAmount: string
  sortCharging: string
}

/** The leads that a merchant has taken, or the calls of the last days that he has not. */
export type LeadRecordQuestion = { selectType: number; methodVersion: number; dayCounts: number }

// Customers and sales.

/** A customer, with the photos of an identity card that was added just now. */
export type SentCustomer = CustomerRecord &
  Owner & { frontIdentityCardUrl: FileRecord; backIdentityCardUrl: FileRecord }

/** A company's letter that lets a person sign for some sites. */
export type AuthorityLetter = {
  merchantCustomerId: Id
  customerName: string
  department: string
  position: string
  enterpriseId: Id
  authEnterprise: string
  authorizeType: number
  projectIds: HeldId[]
  authorityLetterExpType: number
  effectiveDate: string
}

export type SentVisit = VisitRecord & Owner & { confirm: string }

/** Why a lead or an opportunity was lost. */
export type Defeat = { id: Id; defeatId: Id; defeatSubId: Id; defeatCauseDesc: string }

/** The papers that both sides have signed by hand. */
export type SignedPapers = {
  id: Id
  contractId: Id
  signContract: boolean
  contractsUploadType: string
  contractsTemplate: string
  contracts: FileRecord[]
  contractSignDate: string
  orderContractsType: string
  orderContractsName: string
  orderContractsTemplate: string
  orderContracts: FileRecord[]
  signDate: string
}

// Machines that enter a site or leave it.

type Launch = Owner & { projectId: Id; projectName: string }

type StoreLaunch = Launch & {
  customerOrderId: Id
  deliveryAddress: SiteAddress
  firstContactsName: string
  firstContactsPhone: string
  logisticsMethods: number
}

export type SentEntry = StoreLaunch & {
  deviceList: EnterApplyDevice[]
  preEntryTime: string
  logisticsAmount: Amount
  enterSiteRequirementNote: string
}

export type SentExit = StoreLaunch & {
  customerOrderDeviceRequirements: ExitApplyDevice[]
  operationType: number
  releaseTime: string
  exitSiteTime: string
  note: string
}

type ExcavatorLaunch = Launch &
  Trade & {
    orderId: Id
    contactName: string
    contactPhone: string
    logisticsMethod: number
    logisticsAmount: Amount
    remark: string
  }

export type SentExcavatorEntry = ExcavatorLaunch & {
  deliveryAddress: SiteAddress
  deviceList: ExcavatorEnterApplyDevice[]
  deliveryDate: string
}

export type SentExcavatorExit = ExcavatorLaunch & {
  customerOrderId: Id
  contractId: Id
  loadAddress: SiteAddress
  devices: ExcavatorExitApplyDevice[]
  estimatedLeaseEndDate: string
  stayProjectSite: boolean
  estimatedStayDay: string
  latestLeaveDate: string
}

/** Whether a notice may be for this time. */
export type NoticeTimeQuestion = {
  checkRuleType: string
  ticketType: string
  noticeId: Id
  customerOrderId: Id
  deliveryAddress: NoticeAddress
  preSiteTime: string
}

/** A notice whose time or machines change: `command` "1" an entry's time, "3" an exit's, "4" its machines. */
export type ChangedNotice = {
  noticeTicketId: Id
  command: string
  enterSiteTime: string
  releaseTime: string
  exitSiteTime: string
  deviceList: ExitDeviceLine[]
}

/** Why a notice is called off: codes, and a text for what they lack. */
export type Cancellation = { noticeTicketId: Id; cancelReason: string[]; cancelOtherReason: string }

/** From which places the machines of an entry come, or to which those of an exit go. */
export type Dispatched = {
  noticeTicketId: Id
  dispatchLocations: Sparse<{
    locationId: Id
    locationType: Id
    dispatchDevices: Sparse<{
      customerSellItemId: Id
      customerSellItemName: string
      /** Of an entry. */
      deviceSkuInventors: ModelCount[]
      /** Of an exit. */
      num: number
    }>[]
  }>[]
}

/** How the customer confirms an entry or an exit. */
export type SignedConfirmation = {
  noticeTicketId: Id
  deliveryTicketId: Id
  fulfillmentType: string
  leaseTime: string
  confirmType: number
  confirmSubType: number
  confirmWay: number
  authorizer: string
  files: FileRecord[]
  remark: string
}

// Carriers, drivers and yards.

type CarrierStop = AddressRecord & Sparse<{ addressType: string; userName: string; phone: string }>

/** Machines that are handed to a carrier. */
export type SentCarrierOrder = {
  expressOrderCode: string
  noticeTicketId: Id
  noticeTicketType: string
  logisticsCompanyId: Id
  transportDevices: CarriedLine[]
  pickAddress: CarrierStop
  estimatePickTime: string | number
  arriveAddress: CarrierStop
  estimateArriveTime: string | number
  estimateFreight: Amount
  freight: string
}

/** The vehicles for a carrier order, and those of before that are called off. */
export type VehiclePlan = { expressOrderId: Id; workOrderList: object[]; cancelWorkOrderIdList: Id[] }

/** A driver has come to where he loads or unloads. */
export type DriverClock = AddressRecord & {
  clockType: string
  transportWorkOrderId: Id
  expressOrderId: Id
  noticeType: string
  vehicleId: Id
}

/** A lorry is loaded and sets out. */
export type Departure = {
  transportWorkOrderId: Id
  expressOrderId: Id
  noticeId: Id
  noticeType: string
  deviceInstances: LoadedMachine[]
  photoUrls: (string | null | undefined)[]
}

/** Machines that move between the merchant's own places. */
export type SentTransfer = Trade & {
  merchantId: Id
  type: number
  reason: string
  transferDeviceInstanceIds: HeldId[]
  transferDeviceInstanceFactoryNos: (string | null | undefined)[]
  transferOutId: Id
  transferOutAddress: StorageLocation
  transferInId: Id
  transferInAddress: StorageLocation
  logistics: boolean
  logisticsPlate: string
  logisticsDriver: string
  contactPhone: string
  logisticsFee: string
}

export type SentStorageLocation = AddressRecord & Trade & { merchantId: Id; name: string; type: number }

/** An excavator's fault, and how it is to be repaired. */
export type ExcavatorRepairPlan = {
  id: Id
  /** The factory number. */
  device: string
  deviceInstanceId: Id
  machineType: string
  serviceOrderId: Id
  /** As the record had it; what was chosen comes in the plural. */
  operatingCondition: unknown
  operatingConditions: unknown[]
  classification: number
  scene: number
  errDetails: RepairPartLine[]
}

// The merchant and his shop.

/** A merchant's own contract with the platform. */
export type MerchantContractForm = {
  contractId: Id
  lesseeSignSubjectId: Id
  identityType: number
  legalPersonName: string
  legalPersonIdNumber: string
  legalPersonPhone: string
  identityName: string
  identityCardId: string
  identityPhone: string
  bankAccountName: string
  bankAccount: string
  headBankName: string
  bankName: string
  bankAddress: AddressRecord
  attachments: FileRecord[]
  loginUserName: string
  loginUserCardNum: string
}

/** A shop's whole profile; `scene` names the field that was edited. */
export type SentStore = {
  storeId: Id
  scene: string
  storeName: string
  storeIntroduction: string
  storeAddress: AddressRecord
  storeInChargePersonPhone: string
  storeMainImage: MainPhoto
  storePics: readonly FileRecord[]
  storeFeatureLabelIds: readonly HeldId[]
  firstCategoryIds: readonly HeldId[]
  secondCategoryInfoList: readonly SecondCategoryEntry[]
}

/** A lead on offer, with what is laid against its price. */
export type LeadOffer = {
  leadsInfoId: Id
  leadsInfoRelationId: Id
  cardInstanceId: Id
  cardPackageId: Id
  couponId: Id
}
