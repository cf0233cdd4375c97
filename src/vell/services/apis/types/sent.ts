import type { BusinessRecord, RefitType } from './business'
import type { CustomerRecord } from './customer'
import type { DemandLine } from './demand'
import type {
  EnterApplyDevice,
  ExcavatorEnterApplyDevice,
  ExcavatorExitApplyDevice,
  ExitApplyDevice,
  SiteAddress,
} from './launch'
import type { ModelCount } from './distribution'
import type { CarriedLine, StorageLocation } from './logistics'
import type { PaymentConfirm } from './purchase'
import type { AddressRecord, Amount, FileRecord, HeldId, Id } from './shared'
import type { VisitRecord } from './visit'

// What the larger forms send, where no record has the same fields.

/** The kind of business, by its codes or their names. */
export type Business = { bizGroup: Id; bizType: Id }

/** A customer, with the photos of an identity card that was added just now. */
export type SentCustomer = CustomerRecord & {
  storeId: Id
  merchantId: Id
  frontIdentityCardUrl: FileRecord
  backIdentityCardUrl: FileRecord
}

export type CustomerSearch = {
  storeId: Id
  merchantId: Id
  search: string
  excludeIds: HeldId[]
  queryConditions: { parameterName: string; parameterValues: unknown[] }[]
}

/** An opportunity as its forms send it. */
export type SentBusiness = Omit<BusinessRecord, keyof Business> & Business

/** The same, of an order: its contract. */
export type EditedContract = SentBusiness & { contractId: Id }

/** Where a freight leads, and with what. */
export type FreightQuestion = {
  storeId: Id
  merchantId: Id
  projectId: Id
  devices: DemandLine[]
  entryDate: Id
  outboundInfos: unknown
}

/** What is built into the machines of an opportunity. */
export type SentRefits = { id: Id; deviceItemRefits: RefitType[] }

/** A company's letter that lets a person sign for some sites. */
export type AuthorityLetter = {
  merchantCustomerId: Id
  enterpriseId: Id
  projectIds: HeldId[]
  customerName: string
  department: string
  position: string
  authEnterprise: string
  authorizeType: number
  authorityLetterExpType: number
  effectiveDate: string
}

/** A driver says that he has arrived, or left. */
export type DriverClock = {
  clockType: string
  transportWorkOrderId: Id
  expressOrderId: Id
  vehicleId: Id
  noticeType: string
  lat: number
  lng: number
  address: string
  addressTitle: string
}

/** A lorry is loaded and sets out. */
export type Departure = {
  transportWorkOrderId: Id
  expressOrderId: Id
  noticeId: Id
  noticeType: string
  photoUrls: (string | null | undefined)[]
  deviceInstances: {
    deviceCustomerSpuId: HeldId
    deviceInstanceId: HeldId
    deviceNumber: string | null | undefined
  }[]
}

/** Machines that move between the merchant's own places. */
export type SentTransfer = Business & {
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
  logisticsFee: string
  contactPhone: string
}

/** From which yards the machines of an entry come, or to which those of an exit go. */
export type Dispatched = {
  noticeTicketId: Id
  dispatchLocations: {
    locationId: HeldId
    locationType: HeldId
    dispatchDevices: {
      customerSellItemId?: HeldId
      customerSellItemName?: string | null
      deviceSkuInventors?: ModelCount[]
      num?: number
    }[]
  }[]
}

/** A notice whose time or machines change. */
export type ChangedNotice = {
  noticeTicketId: Id
  command: string
  releaseTime: string
  enterSiteTime: string
  exitSiteTime: string
  deviceList: object[]
}

/** What a customer confirms of an entry or an exit. */
export type SignedConfirmation = {
  noticeTicketId: Id
  deliveryTicketId: Id
  fulfillmentType: string
  confirmType: number
  confirmSubType: number
  confirmWay: number
  leaseTime: string
  authorizer: string
  files: FileRecord[]
  remark: string
}

export type SentVisit = Omit<VisitRecord, 'purposes'> & { purposes: object[]; confirm: string }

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

/** A merchant's own contract with the platform. */
export type MerchantContractForm = {
  contractId: Id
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
  lesseeSignSubjectId: Id
  attachments: FileRecord[]
  loginUserCardNum: string
  loginUserName: string
}

/** What every launch takes over from its order. */
type Launched = {
  projectId: Id
  projectName: string
  storeId: Id
  merchantId: Id
}

type SentLaunch = Launched & {
  customerOrderId: Id
  deliveryAddress: SiteAddress
  firstContactsName: string
  firstContactsPhone: string
  logisticsMethods: number
}

export type SentEntry = SentLaunch & {
  deviceList: EnterApplyDevice[]
  preEntryTime: string
  logisticsAmount: Amount
  enterSiteRequirementNote: string
}

export type SentExit = SentLaunch & {
  operationType: number
  releaseTime: string
  exitSiteTime: string
  customerOrderDeviceRequirements: ExitApplyDevice[]
  note: string
}

type ExcavatorLaunch = Launched &
  Business & {
    orderId: Id
    logisticsMethod: number
    logisticsAmount: Amount
    contactName: string
    contactPhone: string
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

/** Sites near a point, or in a region. */
export type NearProjects = {
  merchantId: Id
  keyword: string
  lat: number
  lng: number
  radius: number
  provinceCode: Id
  provinceName: Id
  cityCode: Id
  cityName: Id
  districtCode: Id
  districtName: Id
}

/** The search box sends its text under several names. */
export type ProjectSearch = {
  projectName: string
  address: string
  addressTitle: string
  salesBdName: string
  provinceCode: Id
  cityCode: Id
  districtCode: Id
  checkWarehouseDistance: boolean
}

/** Whose fees are summed up, and for which days. */
export type FeeQuestion = Business & {
  projectId: Id
  customerId: Id
  merchantId: Id
  merchantSignSubjectId: Id
  bizCode: string
  bizId: Id
  orderId: Id
  startDate: string
  endDate: string
}

export type SentStorageLocation = AddressRecord & Business & { merchantId: Id; name: string; type: number }

/** One end of a carrier's way. */
type CarrierStop = AddressRecord & { addressType: string; userName?: string | null; phone?: string | null }

/** Machines that are handed to a carrier. */
export type SentCarrierOrder = {
  expressOrderCode: string
  noticeTicketId: Id
  noticeTicketType: string
  logisticsCompanyId: Id
  transportDevices: CarriedLine[]
  pickAddress: CarrierStop
  arriveAddress: CarrierStop
  estimatePickTime: Id
  estimateArriveTime: Id
  estimateFreight: Amount
  freight: string
}

/** Why a lead or an opportunity was lost. */
export type Defeat = { id: Id; defeatId: Id; defeatSubId: Id; defeatCauseDesc: string }

/** The leads that a merchant has taken, or those of the last days. */
export type LeadRecordQuestion = { selectType: number; methodVersion: number; dayCounts: number }

/** Whether a notice may be for this time. */
export type NoticeTimeQuestion = {
  checkRuleType: string
  ticketType: string
  preSiteTime: string
  noticeId: Id
  customerOrderId: Id
  deliveryAddress: AddressRecord & { latitude?: unknown; longitude?: unknown }
}

/** Machines that would do for a line of an excavator's entry. */
export type AvailableDevicesQuestion = {
  noticeId: Id
  requirementId: Id
  projectId: Id
  merchantId: Id
  skuId: Id
  bizGroupCode: number
  bizTypeCode: number
  lat: Amount
  lng: Amount
}

/** A lead, with what pays for it. */
export type LeadPurchase = PaymentConfirm & {
  leadsInfoId: Id
  leadsInfoRelationId: Id
  cardInstanceId: Id
  couponId: Id
  cardPackageId: Id
  payInfos: object
}

/** Where the excavators of an exit go. */
export type SentExcavatorExitDispatch = {
  noticeId: Id
  exitNoticeTicketId: Id
  dispatchExitOrderId: Id
  sourceLocation: AddressRecord
  contactId: Id
  contactName: string
  contactPhone: string
  exitDispatchDevices: object[]
}

/** A shop's whole profile; `scene` names the field that was edited. */
export type SentStore = {
  storeId: Id
  scene: string
  storeName: string
  storeIntroduction: string
  storeAddress: AddressRecord
  storeInChargePersonPhone: string
  storeMainImage: object
  storePics: readonly FileRecord[]
  storeFeatureLabelIds: readonly HeldId[]
  firstCategoryIds: readonly HeldId[]
  secondCategoryInfoList: readonly object[]
}
