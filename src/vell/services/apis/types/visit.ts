import type { CollectionObject } from './customer'
import type { ReceivableProject } from './project'
import type { AddressRecord, Amount, FileRecord, Id, Sparse } from './shared'

/** A call on a customer or at a site, as the staff record it. */
export type VisitRecord = Sparse<{
  id: Id
  /** "VISIT" a member of staff alone, "AC_VISIT" together with a manager. */
  visitType: string
  /** "V2": with the newer questions. */
  protocolVersion: string
  visitTime: string
  creator: string
  role: string
  salesBdId: Id
  salesBdName: string
  /** "CUSTOMER" or "PROJECT". */
  visitObjectType: string
  visitObjectId: Id
  visitObjectName: string
  visitObjectPhone: string
  visitAddress: AddressRecord
  visitAddressDetail: string
  /** Where the visitor was when he sent the record. */
  clockInAddress: string
  clockInLat: Amount
  clockInLong: Amount
  photos: FileRecord[]
  purposes: VisitPurpose[]
}>

export type VisitPurpose = Sparse<{
  code: string
  name: string
  categoryCode: Id
  content: string
  foundCustomerIds: Id[]
  foundCustomers: FoundCustomer[] | Record<string, FoundCustomer>
  /** The answers, one of the two by what was visited. */
  customerContent: VisitContent
  projectContent: VisitContent
}>

export type FoundCustomer = Sparse<{ id: Id; name: string; phone: string }>

/** Several texts by name; each begins with its label. */
export type LabelledTexts = Record<string, string | null | undefined>

/** What was answered to the questions of a purpose, with the names of the codes beside them. */
export type VisitContent = Sparse<{
  communicationPlace: string
  communicationPlaceDesc: string
  carUseDemand: boolean
  communicationRecord: LabelledTexts
  customerInitiateMeeting: boolean
  notMeetingReason: string

  workingStatus: string
  workingStatusDesc: string
  projectBulletinBoard: FileRecord[]
  propagandaPoster: FileRecord[]
  competitorSituation: string
  competitorSituationDesc: string
  keyFollowUpProject: boolean
  sceneDesc: LabelledTexts

  amount2Pay: Amount
  amount2Overdue: Amount
  relProjects: (ReceivableProject & { bizCode?: string | null })[]
  communicationMode: string
  communicationModeDesc: string
  /** 1 money was repaid, 2 nothing came of it, 3 the amount was confirmed. */
  communicationResult: Id
  communicationResultDesc: string
  thisRepaymentAmount: Amount
  hasRemainRepaymentDate: boolean
  remainRepaymentDate: string
  collectionObject: CollectionObject
  /** 1 all of it was promised, 2 a part. */
  repaymentCommitment: Id
  repaymentCommitmentDesc: string
  confirmRepaymentAmount: Amount
  estimatedSignBackDate: string
  hasRepaymentCommitmentDate: boolean
  repaymentCommitmentDate: string
  remark: string
  noSubstantialProgressReason: string
  bdAdvice: string
  editCollectionObjectReason: string
  partialRepaymentDateAndAmount: string
}>
