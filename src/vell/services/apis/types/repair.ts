import type { ProjectRecord } from './project'
import type { AddressRecord, Amount, FileRecord, HeldId, Id, Sparse } from './shared'

/** The text of a chosen option: the server sends it bare, the app's forms hand it over in a list of one. */
export type OptionText = string | (string | null)[]

/** A part that is repaired, replaced or charged for. */
export type RepairPartLine = Sparse<{
  id: Id
  bomId: Id
  /** Its node in the tree of parts. */
  repairPartManagerId: Id
  repairPartName: string
  num: Amount
  /** Yuan for one. */
  price: Amount
  /** Yuan for one, in the list of parts. */
  materialPrice: Amount
  errType: Id
  errTypeDesc: OptionText
  errProperty: Id
  errPropertyDesc: OptionText
  /** "REPAIR", "CHANGE" or "ADD" off site, a number in the repair of excavators. */
  repairWay: Id
  repairWayDesc: OptionText
  errorSituation: string
  resultRemark: string
  remark: string
  manHourAmount: Amount
  manHourFee: Amount
  /** Yuan for all of them. */
  errCost: Amount
  /** Hours and parts together. */
  subtotalFee: Amount
  claim: boolean
  /** 1 repaired, 2 not. */
  repaired: number
  /** The form was opened to change this line, not to add one. */
  isEdit: boolean
  errFiles: FileRecord[]
  beforeFiles: FileRecord[]
  afterFiles: FileRecord[]
  compareFiles: FileRecord[]
  voucherFiles: FileRecord[]
}>

/** A node in the tree of parts that fit a machine. */
export type PartsTreeNode = Sparse<{
  id: Id
  name: string
  /** 1: only holds others. */
  type: number
  subNode: PartsTreeNode[]
  repairPartId: Id
  /** The most of them that one line may hold. */
  limitCount: Amount
  /** Hours for one, by repair way: 1 repaired, 2 replaced, 3 added. */
  standardWorkingHours: Sparse<{ repairType: number; standardWorkingHour: Amount }>[]
  /** Yuan for an hour. */
  workingHourQuotation: Amount
  materialPrice: Amount
  /** What one is charged at, where its form asks for no price. */
  price: Amount
}>

/** A fee of a damage order beside its parts. */
export type ExtraCostLine = Sparse<{
  /** "MAN_HOUR": labour by the hour, `num` of them. "CLEAN": by the degree of dirt. */
  additionType: string
  additionTypeDesc: OptionText
  pollutionLevel: Amount
  amount: Amount
  num: Amount
  /** The amount of labour. */
  manHourFee: Amount
  /** Yuan for an hour. */
  price: Amount
  remark: string
}>

/** What a customer is charged for a damaged machine. */
export type DamageOrder = Sparse<{
  id: Id
  /** "EXIT": found when the machine left his site. */
  type: string
  orderId: Id
  /** What it came to when it was read; it goes back with a change. */
  amount: Amount
  repairSolutionId: Id
  deviceInstanceInfo: Sparse<{
    id: Id
    selfNo: string
    qrcodeNo: string
    factoryNo: string
    categoryName: string
    brandName: string
    machineType: string
    images: FileRecord[]
  }>
  originTypes: Id[]
  bomItems: RepairPartLine[]
  additionItems: ExtraCostLine[]
}>

/** A fee of an excavator's repair beside its parts. */
export type AdditionFee = Sparse<{
  feeName: string
  feeAmount: Amount
  claim: boolean
  voucherFiles: FileRecord[]
}>

/** A machine as repairs name it. */
export type RepairedDevice = Sparse<{
  id: Id
  images: FileRecord[]
  factoryNo: string
  machineType: string
  qrcodeNo: string
}>

/** Who gets a repair: a repairer, or a merchant who repairs for others. */
export type RepairDispatch = { id: Id; delivererId: Id; delivererName: string; storeId: Id; merchantId: Id }

/** How a repair went, part by part. */
export type RepairResult = {
  id: Id
  errDetails: { id: HeldId; afterFiles: unknown; compareFiles: unknown }[]
  /** "YES" when it was repaired on site. */
  sceneType: unknown
  planType: unknown
  resultRemark: unknown
}

/** For which machine parts are listed, and by whose prices. */
export type PartsScope = {
  bomType: number
  deviceInstanceId: Id
  deviceModel: string
  merchantId: Id
  cityCode: Id
  searchKey: string
}

/** A step that the work order has gone through. */
export type RepairNode = Sparse<{
  id: Id
  /** A code of `REPAIR_NODE`. */
  type: string
  typeDesc: string
  createTime: string
  remark: string
}>

/** The merchant to whom a store has handed a repair, and how far he is with it. */
export type RepairMerchant = Sparse<{
  id: Id
  merchantName: string
  /** His supervisor. */
  merchantPhone: string
  /** The repairer whom he has sent. */
  delivererName: string
  delivererPhone: string
  status: string
  statusDesc: string
}>

/** Who repairs: the store's own staff alone, others for it, or the store for others. */
export type RepairType = 'INNER_NOT_OUTER' | 'INNER_HAS_OUTER' | 'OUTER'

/** How an off-site repair was solved, or is to be. */
export type RepairSolution = Sparse<{
  /** A code of `SOLUTION_TYPE`. */
  solutionType: string
  solutionTypeDesc: string
  issueTypeDesc: string
  resultRemark: string
  nodeTime: string
  /** "YES" or "NO": whether it could be repaired on site. */
  sceneType: string
  sceneTypeDesc: string
  planType: string
  creator: string
  creatorPhone: string
  canDamageOrder: boolean
  damageInfo: Sparse<{ id: Id; amount: Amount; statusDesc: string }>
  repairSolutionId: Id
  /** The approval of the plan, and that of the result. */
  solutionWorkflowId: Id
  workflowId: Id
}>

/** The lease behind an off-site repair. */
export type RepairCustomer = Sparse<{
  orderId: Id
  orderCode: string
  orderSignerName: string
  /** "ENTERPRISE" for a company. */
  nature: string
  enterpriseName: string
  salesBdName: string
  salesBdPhone: string
  customerAuthorizers: Sparse<{ authorizerName: string; authorizerPhone: string }>[]
}>

/** How the fee for the way to the site was reached. */
export type RepairTravel = Sparse<{
  customerAddress: AddressRecord
  merchantAddress: AddressRecord
  /** Kilometres, and yuan for one. */
  travelDistance: Amount
  travelPrice: Amount
  travelCharge: Amount
}>

/** The off-site repair of a store's machine. */
export type RepairWorkOrder = Sparse<{
  id: Id
  /** A value of `REPAIR_STATUS`. */
  status: string
  statusDesc: string
  newestNode: RepairNode
  /** The user is the repairer. */
  owner: boolean
  /** The user answers for the costs. */
  manager: boolean
  repairType: RepairType
  elapsedTime: string
  applyTime: string
  contactsName: string
  contactsPhone: string
  situationTypesDesc: string[]
  situationRemark: string
  repairFiles: FileRecord[]
  deviceInstanceInfo: Sparse<{
    id: Id
    name: string
    deviceNo: string
    categoryName: string
    selfNo: string
    brandName: string
    machineType: string
    images: FileRecord[]
    customerSellItemName: string
  }>
  projectInfo: ProjectRecord
  customerAndOrderInfo: RepairCustomer
  lessorMerchantInfo: Sparse<{ merchantName: string }>
  delivererId: Id
  delivererName: string
  delivererPhone: string
  repairMerchantInfo: RepairMerchant
  solution: RepairSolution
  details: RepairPartLine[]
  solutionAmount: Amount
  travelCharge: Amount
  totalAmount: Amount
  repairTravelInfo: RepairTravel
  repairPhoneSummary: Sparse<{
    phoneSummary: string
    creator: string
    creatorPhone: string
    createTime: string
  }>
}>

/** An off-site repair in a list. */
export type RepairWorkOrderRow = Sparse<{
  id: Id
  imageUrl: string
  categoryName: string
  selfNo: string
  machineType: string
  status: string
  statusDesc: string
  repairTime: string
  delivererName: string
  elapsedTime: string
  repairMerchantInfo: RepairMerchant
  repairType: RepairType
}>

export type RepairCounts = Sparse<{ waitingCount: number; handlingCount: number }>

/** Somebody who can be sent to a repair; a merchant has a `storeId`. */
export type RepairDispatchCandidate = Sparse<{
  id: Id
  name: string
  currentUser: boolean
  storeId: Id
}>

export type RepairDispatchCandidates = Sparse<{
  userInfos: RepairDispatchCandidate[]
  storeMerchantInfos: RepairDispatchCandidate[]
}>

/** What came of naming another machine for a repair; `duplicate`: that one is in another repair. */
export type RepairDeviceChange = Sparse<{ changeSuccess: boolean; duplicate: boolean; msg: string }>

/** A step of an approval: somebody's decision is a "USER_TASK". */
export type ApprovalNode = Sparse<{
  nodeType: string
  /** "BEING" while it waits, then "DONE". */
  status: string
  operatorName: string
  approveInstances: Sparse<{ status: string; comment: string }>[]
}>

/** What cleaning a machine costs at a degree of dirt: for a scissor lift, for a boom lift, and for the one in question. */
export type CleanFeeRow = Sparse<{
  pollutionLevel: Amount
  levelDesc: string
  typeFee1: Amount
  typeFee2: Amount
  currentAmount: Amount
}>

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
  /** What the machine works in: codes from 1, earthwork, to 5, tunnels. */
  operatingCondition: unknown
  deviceInstanceInfo: RepairedDevice
  serviceOrderId: Id
  contractInfo: Sparse<{ contractId: Id; projectName: string; companyName: string; customerName: string }>
  details: RepairPartLine[]
  solution: Sparse<{
    /** 1 repaired on site, 2 not possible there. */
    sceneType: number
    sceneTypeDesc: string
    resultRemark: string
    updateTime: string
    /** The approval of the plan, and that of the result. */
    solutionWorkflowId: Id
    resultWorkflowId: Id
  }>
  damageInfo: Sparse<{ id: Id }>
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

/** A tab of the list of excavators' repairs. */
export type ExcavatorRepairTab = Sparse<{ tabName: string; count: number; statusList: Id[] }>

/** A contract that an excavator has worked for lately. */
export type RecentContract = Sparse<{
  serviceOrderId: Id
  contractInfo: Sparse<{
    id: Id
    contractId: Id
    projectName: string
    customerName: string
    workConditions: unknown
  }>
  enterTime: string
  exitTime: string
}>
