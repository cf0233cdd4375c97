import type { ServerDialog } from './business'
import type { Authorizer } from './customer'
import type { DemandLine } from './demand'
import type { SpuMapping } from './device'
import type { AddressRecord, Amount, DescribedTarget, FileRecord, Id, Sparse } from './shared'

/** A signed file; some carry their address as `fileUrl`. */
export type OrderFile = FileRecord & Sparse<{ fileUrl: string }>

/** Lessor (A) and lessee (B) as the order itself states them. */
export type OrderParties = Sparse<{
  partyAId: Id
  partyAName: string
  /** "ENTERPRISE" for a company, anything else for a person. */
  partyANature: string
  /** A person's identity number stands here too. */
  partyAUnifiedSocialCreditCode: string
  partyALegalPerson: string
  partyAAddress: string
  partyAContacts: string
  partyAPhone: string
  partyBId: Id
  partyBName: string
  partyBNature: string
  partyBUnifiedSocialCreditCode: string
  partyBLegalPerson: string
  partyBAddress: string
  partyBSignerName: string
  partyBSignerPhone: string
  partyBSignerIdNumber: string
  authorizers: Authorizer[]
}>

/** The parties as the customer's and the merchant's records know them: for what `basic` lacks. */
export type OrderSubject = Sparse<{
  lessor: Sparse<{
    name: string
    unifiedSocialCreditCode: string
    legalPerson: string
    contactAddress: string
    contactPersonName: string
    contactPersonPhone: string
  }>
  lessee: Sparse<{
    name: string
    unifiedSocialCreditCode: string
    legalPerson: string
    contactAddress: string
    contractSignerName: string
    contractSignerPhone: string
    contractSignerIdNumber: string
    dishonestFlag: boolean
    dishonestToast: string
  }>
  contract: Sparse<{ code: string }>
  /** Only before the order is created. */
  authorizerList: Authorizer[]
}>

export type OrderConstruction = Sparse<{
  projectName: string
  projectAddress: string
  projectAddr: AddressRecord
  provinceName: string
  cityName: string
  districtName: string
  projectLocation: string
  entryDate: string
  deliveryMethodDesc: string
  logisticsMethodsDesc: string
  constructionContent: string
  constructionContentTypeDescList: string[]
  projectContent: string
}>

/** A person signs first, the enterprise takes the order over afterwards. */
export type StageSigning = Sparse<{
  /** 0 the person has to sign, 1 the enterprise has to, 2 both have. */
  stageSigningStatus: number
  stageSigningStatusDesc: string
  personalSigningStatusDesc: string
  enterpriseSigningStatusDesc: string
  personalSignerName: string
  personalSignerPhone: string
  personalSignerIdNumber: string
  personalSignerAddress: string
  personalSignDate: string
  /** Until then the enterprise has to sign. */
  changeSignExpDate: string
}>

/** A model on the order. Of the prices, which include tax, only those that apply are filled. */
export type OrderDevice = Sparse<{
  id: Id
  deviceName: string
  spuName: string
  coverImageUrl: string
  num: number
  entryDate: string
  leasingDays: number
  leasingModel: string
  valuationWay: string
  spuMapping: SpuMapping
  /** For 30 days. */
  taxMonthPrice: Amount
  taxDayPrice: Amount
  taxHourPrice: Amount
  taxMachineTeamPrice: Amount
  /** For one `unit`. */
  taxPrice: Amount
  unit: string
  taxRate: Amount
  /** The order's freight exemption covers it. */
  hitLogisticsExemption: boolean
  tags: string[]
  dryLeaseMonthWorkTime: Amount
  dryLeaseOvertimeFee: Amount
  machineTeamUnitDeviceNum: Amount
  machineTeamUnitOperatorNum: Amount
  wetLeaseNightConstructionStartTime: string
  wetLeaseNightConstructionEndTime: string
  wetLeaseNightConstructionCost: Amount
  wetLeaseDayWorkTime: Amount
  wetLeaseMonthWorkTime: Amount
  wetLeaseOvertimeFee: Amount
}>

/** How the order is paid and invoiced. "V2" terms fill the last six, older ones those before. */
export type OrderSettlementTerms = Sparse<{
  settlementPaymentType: string
  settlementPaymentTypeDesc: string
  settlementTermsVersion: string
  /** A code of `INVOICE_TYPE`; excavator contracts have numbers. */
  invoiceType: string | number
  invoiceTypeDesc: string
  invoiceNode: string
  invoiceNodeDesc: string
  specialAgreementContent: string
  logisticsExemptionRule: number
  threeFreeTwoHalvedClause: string
  logisticsExemptionClause: string
  contractSigningPay: Amount
  deviceEnterAfterPay: Amount
  contractSigningBeforePay: Amount
  prePayment: Amount
  reconciliationDay: Amount
  signSealAfterDay: Amount
  signSealAfterDayWithinPay: Amount
  deviceExitAfterDay: Amount
  deviceLeaveAfterDay: Amount
  paymentTermsContent: string
  signingDayPay: Amount
  enterDayPay: Amount
  payDays: Amount
  payRatio: Amount
  logisticFee: Amount
  totalPrepayRent: Amount
}>

/** From which time of day on a day counts, and what a shift holds. */
export type OrderValuation = Sparse<{
  dryEntryRuleTimeBefore: string
  dryEntryRuleTimeAfter: string
  dryExitRuleTimeBefore: string
  dryExitRuleTimeAfter: string
  wetEntryRuleTimeBefore: string
  wetEntryRuleTimeAfter: string
  wetExitRuleTimeBefore: string
  wetExitRuleTimeAfter: string
  /** Hours. */
  machineTeamTime: Amount
  timeoutInsufficient: Amount
  machineTeamFoodBedType: string
  otherValuationRemark: string
}>

export type OrderCost = Sparse<{
  costName: string
  /** "PARTY_A": the lessor bears it, "PARTY_B": the lessee. */
  undertakeObjectCode: string
  undertakeObjectDesc: string
  money: Amount
  moneyDisplay: string
}>

/** A lease order from its creation to its end; an order that is being created and an overflow order have its shape. */
export type LeaseOrder = Sparse<{
  id: Id
  code: string
  /** The contract's PDFs are exported by it. */
  contractId: Id
  contractCode: string
  status: string
  statusDesc: string
  /** Of the framework contract: "WAIT_SIGN" has to be signed with the order, "HAVE_SIGN" is signed. */
  contractStatus: string
  cancelReason: string
  /** `ORDER_SOURCE_TYPE` */
  sourceType: number
  orderTagDescList: string[]
  createTime: string
  signDate: string
  contractSignDate: string
  signMethodDesc: string
  expDate: string
  /** Once all machines have left. */
  expectEndDate: string
  /** For the store's staff only. */
  note: string
  businessId: Id
  /** The lessee's identity as a customer. */
  customerId: Id
  /** The lessee's record for the customer form. */
  lesseeId: Id
  /** The merchant's own record of the lessee. */
  merchantCustomerId: Id
  projectId: Id
  merchantSignSubjectId: Id
  /** 0 or less: PDFs with the merchant's seal are offered. */
  merchantOperationType: number
  /** Codes of what may be done now, the next step first. */
  buttons: (string | null)[]
  /** To be shown before a signing or an entry. */
  toastBizVO: ServerDialog
  /** What was paid ahead was released, which ended the order. */
  releaseAmountFlag: boolean
  payInfoVo: Sparse<{ prePayVo: Sparse<{ prePayTotalAmount: Amount }> }>
  orderCustomerInfoVo: Sparse<{ nature: string; dishonestFlag: boolean; dishonestToast: string }>
  orderAttachmentList: OrderFile[]
  contractAttachmentList: OrderFile[]
  orderDeviceStatistics: Sparse<{ rentingDeviceNum: number; enterDeviceNum: number; exitDeviceNum: number }>
  overFlowOrderStatusDesc: string
  overFlowOrderSignFileDesc: string
  basic: OrderParties
  subject: OrderSubject
  construction: OrderConstruction
  stageSigningFlag: boolean
  stageSigning: StageSigning
  devices: OrderDevice[]
  /** Read these first, then `settlementTerm`. */
  settlementInvoiceTerms: OrderSettlementTerms
  settlementTerm: OrderSettlementTerms
  valuation: OrderValuation
  costs: OrderCost[]
}>

/** A row of the order list. */
export type OrderListItem = Sparse<{
  id: Id
  projectName: string
  statusDesc: string
  /** The lessee. */
  tenantry: string
  lessor: string
  entryDate: string
  expDate: string
  sourceType: number
  orderTagDescList: string[]
  deviceLabel: string
  devicesRequirements: Sparse<{ customerSellItemName: string; num: number }>[]
}>

/** A row of the excavator merchant's order list. */
export type ExcavatorOrderRow = Pick<
  OrderListItem,
  'id' | 'projectName' | 'statusDesc' | 'tenantry' | 'lessor'
> &
  Sparse<{
    deviceSituations: Sparse<{
      situationDesc: string
      devices: Sparse<{ skuName: string; num: number }>[]
    }>[]
  }>

/** What an order still owes. */
export type CollectionTask = Sparse<{
  /** 1: what was paid ahead no longer covers the rent, 2: the order has ended and a balance is due. */
  debtCollectionType: number
  expectDate: string
  balancePayment: Amount
  prepayBalance: Amount
  payAmount: Amount
  prepaymentNotEnoughTips: string
  /** The part of the tips to highlight. */
  prepaymentBalanceRate: string
  firstRentStartDate: string
}>

/** What the lessee has paid already and may serve the order. */
export type OrderFunds = Sparse<{
  estimatedOrderAmount: Amount
  orderAvailablePaymentList: AvailablePayment[]
}>

export type AvailablePayment = Sparse<{
  billPayFlowId: Id
  payAmount: Amount
  payDate: string
  payWayDesc: string
}>

/** How far an order's approval is. */
export type OrderApproval = Sparse<{
  appProgressDesc: string
  /** The step that it waits for. */
  progress: string
  /** A remark, or why it was refused. */
  content: string
  /** "REJECT" when it was. */
  appProgress: string
  apId: Id
  processInstanceId: Id
}>

/** Whether an order must be paid in full before its machines may come. */
export type EntryPrepayCheck = Sparse<{ verifyResult: boolean; totalPrepayment: Amount; prepayment: Amount }>

/** A row that the server describes; parts of its text in braces are highlighted. */
export type OrderLinkRow = DescribedTarget &
  Sparse<{
    name: string
    text: string
    /** `valid`: only for who may see work sheets. */
    extinfo: Sparse<{ valid: boolean }>
  }>

/** A lease order of an excavator merchant. Most actions are addressed to its contract. */
export type ExcavatorOrder = Sparse<{
  id: Id
  contractId: Id
  status: string
  statusDesc: string
  statusPrompt: Sparse<{ content: string; button: DescribedTarget }>
  contractStatus: string
  lesseeId: Id
  businessId: Id
  basic: Sparse<{
    partyAName: string
    partyAContacts: string
    partyBName: string
    partyBContacts: string
    authorizers: Authorizer[]
  }>
  orderCustomerInfoVo: Sparse<{ customerType: string; nature: string }>
  construction: Pick<OrderConstruction, 'projectName' | 'projectAddr'>
  detailButtons: OrderLinkRow[]
  /** The customer's names were brought up to date just now. */
  refreshCustomerFlag: boolean
  /** Codes of what may be done with it now. */
  buttons: (string | null)[]
}>

/** A model on an excavator merchant's contract. */
export type ContractDevice = DemandLine & Sparse<{ coverImageUrl: string }>

export type ContractFile = OrderFile & Sparse<{ fileDesc: string }>

/** The contract of an excavator merchant's order. */
export type ExcavatorContract = Sparse<{
  contractId: Id
  status: string
  statusDesc: string
  attachments: ContractFile[]
  /** The standard contract, to be signed on paper. */
  attachmentTemplate: ContractFile
  salesName: string
  signMethodDesc: string
  contractTypeDesc: string
  archiveStatusDesc: string
  /** 1: expired. */
  expiredFlag: number
  participant: Sparse<{
    /** 1: an enterprise. */
    lesseeIdentityType: number
    lesseeSignerName: string
    lesseeSignerPhone: string
    lesseeSignerIdNumber: string
    lesseeSignSubjectName: string
    lessorSignSubjectName: string
    lesseeLegalPerson: string
    lesseeUnifiedSocialCreditId: string
  }>
  bankAccountName: string
  bankName: string
  bankAccount: string
  settlementTerm: ExcavatorContractTerms
}>

export type ExcavatorContractTerms = Sparse<{
  settlementTypeDesc: string
  /** 3: no invoice. */
  invoiceType: string | number
  invoiceTypeDesc: string
  invoiceLimitDay: Amount
  /** 5: within `payDays`, 99: as `paymentOtherDesc` says. */
  paymentType: number
  paymentTypeDesc: string
  payDays: Amount
  paymentOtherDesc: string
  beforeEnterPrepay: Amount
  startingPointTypeDesc: string
  logisticsExemptionRuleTypeDesc: string
  logisticsExemptionRuleDesc: string
}>

/** Whether a contract is complete enough to be signed, and what to say if it is not. */
export type PreSignCheck = Sparse<{
  pass: boolean
  /** There is something to tell. */
  toastFlag: boolean
  toastTitle: string
  toastContent: string
}>

export type ApprovalProgress = Sparse<{
  appProgressDesc: string
  /** The step that it waits for. */
  progress: string
  apId: Id
  processInstanceId: Id
}>
