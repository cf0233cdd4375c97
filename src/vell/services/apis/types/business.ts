import type { DemandLine, SpuPrice } from './demand'
import type { AddressRecord, Amount, Id, Sparse } from './shared'

export type BusinessStatus =
  'INCOMPLETE' | 'WAIT_APPROVAL' | 'APPROVED' | 'APPROVAL_FAILED' | 'WAIT_SIGN' | 'DEFEAT' | 'SIGNED'

/** How an order will be paid and invoiced. The excavator form adds the last six. */
export type SettlementTerm = Sparse<{
  settlementPaymentType: string
  settlementPaymentTypeDesc: string
  signingDayPay: Amount
  enterDayPay: Amount
  beforeEnterPrepay: Amount
  reconciliationDay: Amount
  payDays: Amount
  payRatio: Amount
  afterExitPayDays: Amount
  invoiceType: string
  invoiceTypeDesc: string
  invoiceNode: string
  invoiceNodeDesc: string
  taxRate: Amount
  modifyPrice: unknown
  specialAgreementContent: string
  logisticsExemptionRule: number
  invoiceLimitDay: Amount
  recoverLimitDay: Amount
  settlementDay: Amount
  /** 1 after so many days, 2 on a day of each month. */
  settlementDayType: number
  settlementPeriod: Amount
  /** The rent begins 1 on the day of the entry, 2 on the next one, 3 with the first use. */
  startingPointType: number
}>

/** A customer's demand for machines on one project. A list's rows carry a part of it. */
export type BusinessRecord = Sparse<{
  id: Id
  status: BusinessStatus
  statusDesc: string
  approveId: Id
  orderId: Id
  bizGroup: Id
  bizType: Id
  merchantId: Id
  storeId: Id
  salesBdId: Id
  salesBdName: string
  defeatSubName: string
  defeatCauseDesc: string
  customerId: Id
  customerName: string
  customerPhone: string
  projectId: Id
  projectName: string
  projectAddress: AddressRecord
  entryDate: string
  devices: DemandLine[]
  /** "DRY_LEASE" the machine only, "WET_LEASE" with its operator. */
  leasingModel: string
  /** 1 the platform brings the machines, 2 the customer fetches them, 3 the merchant brings them. */
  logisticsMethods: number
  logisticFee: Amount
  /** 1 calculated by the server, 0 typed by hand. */
  freightInputType: number
  sign: Sparse<{
    customerSignSubjectId: Id
    customerSignSubjectName: string
    storeSignSubjectId: Id
    storeSignSubjectName: string
    customerAddress: AddressRecord
  }>
  settlementTerm: SettlementTerm
  specialReplenish: Sparse<{
    constructionContentTypes: string[]
    constructionContentTypeDesc: string
    constructionContentOther: string
    threeFreeTwoHalved: unknown
  }>
  note: string
  /** A JSON text of what the excavator form asks beyond the members above. */
  extInfo: string
  merchantCustomerIdentityId: Id
}>

/** What may still be changed of an excavator's contract before it is signed. */
export type ContractTerms = BusinessRecord &
  Sparse<{
    /** What the server locks and demands. */
    unEditableFields: string[]
    requiredFields: string[]
  }>

/** A dialog that a reply describes; parts of `content` in braces are highlighted. */
export type ServerDialog = Sparse<{ title: string; content: string; buttons: ServerDialogButton[] }>

export type ServerDialogButton = Sparse<{
  text: string
  /** Pressing it stops what the user was doing. */
  intercepted: boolean
  /** Where the first button leads when it stops. */
  pageName: string
  params: object | string
  replace: boolean
}>

export type BusinessSaveReply = Sparse<{
  id: Id
  toastBizVO: ServerDialog
  toastFlag: boolean
  toastContent: string
  /** 1 something to read only, 2 some models are no longer offered, 3 some prices are refused. */
  toastType: number
  nonCompliancePriceSpuIds: Id[]
}>

/** Whether the machines of an order are on their way already. */
export type PreEnterCheck = Sparse<{ hasEnter: boolean; window: ServerDialog }>

export type OrderPreCheck = Sparse<{
  /** An order may be created. */
  resultFlag: boolean
  toastBizVO: ServerDialog
  /** The customer's data must be completed first. */
  customerErrorFlag: boolean
  toast: string
  toastType: number
  customerId: Id
}>

export type BusinessConfig = Sparse<{
  /** 1: an opportunity is approved before it becomes an order. */
  approveFlag: number
  addBusinessFlag: boolean
  showLogisticsExemptionFlag: boolean
}>

export type SpuStdPrice = SpuPrice

export type SpuInventory = Sparse<{ spuId: Id; spuName: string; inventoryNum: number }>

/** One code may stand in several types and has one price. */
export type RefitItem = Sparse<{
  refitItemCode: string
  refitItemFullName: string
  refitItemDisplayName: string
  interiorWarehouseRefitPrice: Amount
  refitUnit: string
  refitTypeName: string
  refitTypeCode: string
  categoryName: string
}>
export type RefitType = Sparse<{
  refitTypeCode: string
  refitTypeName: string
  categoryName: string
  refitList: RefitItem[]
}>
export type RefitConfig = Sparse<{ refitStopperVOList: RefitType[]; edit: boolean; noOperableMsg: string }>

/** What a customer's credit allows on an order. */
export type CreditLevelTerms = Sparse<{
  settlementClause: SettlementTerm &
    Sparse<{
      settlementPaymentTypes: Sparse<{
        settlementPaymentType: string
        settlementPaymentTypeDesc: string
      }>[]
      payDaysList: Amount[]
    }>
  logisticsFeeClause: Sparse<{ clause: string }>
  logisticsExemptionRuleClause: Sparse<{ logisticsExemptionRule: number; clause: string }>[]
}>
