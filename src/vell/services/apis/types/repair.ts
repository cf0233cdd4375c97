import type { Amount, FileRecord, Id, Sparse } from './shared'

/** The text of a chosen option: the server sends it bare, the app's forms hand it over in a list of one. */
export type OptionText = string | (string | null)[]

/** A part that is repaired, replaced or charged for. */
export type RepairPartLine = Sparse<{
  id: Id
  bomId: Id
  repairPartName: string
  num: Amount
  /** Yuan for one. */
  price: Amount
  errTypeDesc: OptionText
  errPropertyDesc: OptionText
  repairWayDesc: OptionText
  errorSituation: string
  resultRemark: string
  remark: string
  manHourAmount: Amount
  /** Yuan for all of them. */
  errCost: Amount
  claim: boolean
  /** 1 repaired, 2 not. */
  repaired: number
  /** It comes back from the form that was opened for it. */
  isEdit: boolean
  errFiles: FileRecord[]
  beforeFiles: FileRecord[]
  afterFiles: FileRecord[]
  compareFiles: FileRecord[]
  voucherFiles: FileRecord[]
}>

/** A fee of a damage order beside its parts. */
export type ExtraCostLine = Sparse<{
  /** "MAN_HOUR": labour by the hour, `num` of them. */
  additionType: string
  additionTypeDesc: OptionText
  amount: Amount
  num: Amount
  remark: string
}>

/** A fee of an excavator's repair beside its parts. */
export type AdditionFee = Sparse<{
  feeName: string
  feeAmount: Amount
  claim: boolean
  voucherFiles: FileRecord[]
}>

type RepairedDevice = Sparse<{
  id: Id
  images: FileRecord[]
  factoryNo: string
  machineType: string
  qrcodeNo: string
}>

/** A step that the work order has gone through. */
export type RepairNode = Sparse<{ id: Id; typeDesc: string; createTime: string; remark: string }>

/** The work order of an excavator's repair. */
export type ExcavatorRepairOrder = Sparse<{
  id: Id
  /** The codes of `REPAIR_STATUS`. */
  status: number
  statusDesc: string
  newestNode: RepairNode
  repairMerchantInfo: Sparse<{ statusDesc: string }>
  scene: number
  sceneDesc: string
  classification: number
  classificationDesc: string
  deviceInstanceInfo: RepairedDevice
  contractInfo: Sparse<{ contractId: Id; projectName: string; companyName: string; customerName: string }>
  details: RepairPartLine[]
  solution: Sparse<{
    /** 1 repaired on site, 2 not possible there. */
    sceneType: number
    sceneTypeDesc: string
    resultRemark: string
    updateTime: string
  }>
  solutionAmount: Amount
  additionAmount: Amount
  totalAmount: Amount
  additionFeeList: AdditionFee[]
  applyTime: string
  createTime: string
  elapsedTime: string
  /** Who answers for the machine. */
  delivererId: Id
  delivererName: string
  delivererPhone: string
}>
