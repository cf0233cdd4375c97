import type { Amount, Id, Sparse } from './shared'

export type OverdueLine = Sparse<{ overdueDescription: string; overdueAmount: Amount }>

/** What is late, and what will be soon. */
export type OverdueFigures = Sparse<{
  /** 0 nothing is due, 1 something is soon, 2 something is late. */
  dangerLevel: number
  overdueAmount: Amount
  overdueDetail: OverdueLine[]
  deadlineOverdueAmount: Amount
  upcomingOverdueDetail: OverdueLine[]
}>

/** Fees under contracts that came back signed, and under those that have not yet. */
export type ContractFees = Sparse<{ contractSignedAmount: Amount; contractUnsignedAmount: Amount }>

/** What names a receivable: a site of a customer, and in whose name the merchant bills it. */
export type ReceivableIds = Sparse<{
  projectId: Id
  customerId: Id
  merchantId: Id
  merchantSignSubjectId: Id
  bizCode: string
}>

/** Money that a customer owes for a site. In yuan, as the server has calculated it. */
export type ReceivableRecord = ReceivableIds &
  OverdueFigures &
  ContractFees &
  Sparse<{
    projectName: string
    customerName: string
    customerSignerName: string
    customerBDName: string
    /** The customer's name, often with "-" and more behind it. */
    lessee: string
    lessor: string
    totalAmount: Amount
    unpaidAmount: Amount
    amount2Pay: Amount
    feeConfirmationRate: Amount
  }>

/** A receivable as it stands over the bills of its project. */
export type ProjectBillHeader = ReceivableRecord &
  Sparse<{
    /** "PERSONAL" for a private person. */
    customerNature: string
    /** Paid for the project and not written off yet. */
    projectBalance: Amount
    /** Written off. */
    amountPaid: Amount
    unWriteOffAmount: Amount
    totalReductionAmount: Amount
  }>

export type BillRecord = OverdueFigures &
  Sparse<{
    id: Id
    billMonth: string
    billStartDate: string
    billEndDate: string
    /** "CREATED": still an estimate. */
    billStatus: string
    amount2Pay: Amount
    totalFee: Amount
    billPaidAmount: Amount
    feeConfirmationRate: Amount
  }>

export type BillYear = Sparse<{ billYear: Amount; amount2Pay: Amount; billList: BillRecord[] }>

export type BilledMachine = Sparse<{
  /** Of the machine's line in the bill. */
  billBaseDeviceId: Id
  deviceInstanceCode: string
  deviceStatusDesc: string
}>

export type BillDetail = Sparse<{
  id: Id
  projectName: string
  billStartDate: string
  billEndDate: string
  billAmount: Amount
  billNeedPayAmount: Amount
  /** By model. */
  billDeviceAggregation: Sparse<{
    deviceName: string
    num: number
    totalAmount: Amount
    billBaseDeviceList: BilledMachine[]
  }>[]
  adjustFeeItems: Sparse<{ name: string; amount: Amount }>[]
  totalOtherAdjustAmount: Amount
}>

/** What an excavator costs in a month or in all; `bizId` and `orderId` only where it is one machine's for one order. */
export type FeeStatisticsItem = ContractFees &
  Sparse<{
    month: string
    deviceCode: string
    machineType: string
    startDate: string
    endDate: string
    totalAmount: Amount
    confirmedRate: Amount
    totalRentAmount: Amount
    totalFreightAmount: Amount
    totalOtherFeeAmount: Amount
    totalOtherAdjustAmount: Amount
    bizId: Id
    orderId: Id
  }>

export type FeeYear = Sparse<{ year: Amount; totalAmount: Amount; items: FeeStatisticsItem[] }>

type FeeSource = ReceivableIds & Sparse<{ bizId: Id; orderId: Id }>
export type FeesByMonth = FeeSource & Sparse<{ items: FeeYear[] }>
export type FeesByDevice = FeeSource & Sparse<{ items: FeeStatisticsItem[] }>

/** An order whose customer has to pay ahead, for the staff who collect it. */
export type PrepaymentTask = Sparse<{
  /** The order. */
  relateId: Id
  projectName: string
  lesseeName: string
  lesseeSignerName: string
  lessorName: string
  salesBdName: string
  debtCollectionTypeDesc: string
  debtTips: string
}>

/** Money that came in without saying what for. */
export type UnlinkedFund = Sparse<{
  billPayFlowId: Id
  /** By this id `amountSplitList` tells what the money was used for. */
  payFlowSeqId: Id
  payAmount: Amount
  payAccountName: string
  payAccountNo: string
  postscript: string
  lessorSubjectId: Id
  associableLessees: Sparse<{ lesseeName: string }>[]
  associableLesseeTip: string
}>

export type PrepaidOrderFee = Sparse<{
  orderId: Id
  orderCode: string
  unPaidAmount: Amount
  lessorSubjectId: Id
  lesseeId: Id
}>

export type LinkedFund = Sparse<{ customerId: Id; accountBalanceFlowId: Id }>

export type FundSplitRecord = Sparse<{
  /** 1 an order's, 3 a project's. */
  associatedType: number
  projectName: string
  lesseeName: string
  projectId: Id
  lesseeId: Id
  lessorSubjectId: Id
  bizCode: string
  orderId: Id
  orderCode: string
  accountFlowId: Id
  splitAmount: Amount
}>
