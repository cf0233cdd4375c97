import type { DebtValue } from '@/components/business/project/debts'
import type { CollectionObject, CustomerRecord, FileRecord, Id, LabelledTexts } from '@/services/apis/types'

/** What the form holds; null until it is answered. */
export type Answers = {
  visitObjectType: string | null
  visitObjectId: Id | null
  purpose: string | null
  purposeName: string | null
  content: string | null
  relProjects: DebtValue | null

  communicationPlace: string | null
  carUseDemand: boolean | null
  communicationRecord: LabelledTexts | null
  customerInitiateMeeting: boolean | null
  notMeetingReason: string | null
  workingStatus: string | null
  projectBulletinBoard: FileRecord[] | null
  propagandaPoster: FileRecord[] | null
  competitorSituation: string | null
  keyFollowUpProject: boolean | null
  sceneDesc: LabelledTexts | null
  /** By id. */
  foundCustomers: Record<string, CustomerRecord> | null

  communicationMode: string | null
  communicationResult: string | null
  thisRepaymentAmount: string | null
  hasRemainRepaymentDate: boolean | null
  remainRepaymentDate: string | null
  collectionObject: CollectionObject | null
  repaymentCommitment: string | null
  confirmRepaymentAmount: string | null
  estimatedSignBackDate: string | null
  hasRepaymentCommitmentDate: boolean | null
  repaymentCommitmentDate: string | null
  /** Several texts when nothing came of the visit. */
  remark: string | LabelledTexts | null

  photos: FileRecord[] | null
}

/** The answers that depend on the visit's purpose, all empty. */
export const noDetails = {
  relProjects: null,
  communicationPlace: null,
  carUseDemand: null,
  communicationRecord: null,
  customerInitiateMeeting: null,
  notMeetingReason: null,
  workingStatus: null,
  projectBulletinBoard: null,
  propagandaPoster: null,
  competitorSituation: null,
  keyFollowUpProject: null,
  sceneDesc: null,
  foundCustomers: null,
  communicationMode: null,
  communicationResult: null,
  thisRepaymentAmount: null,
  hasRemainRepaymentDate: null,
  remainRepaymentDate: null,
  collectionObject: null,
  repaymentCommitment: null,
  confirmRepaymentAmount: null,
  estimatedSignBackDate: null,
  hasRepaymentCommitmentDate: null,
  repaymentCommitmentDate: null,
  remark: null,
} satisfies Partial<Answers>

export const noAnswers: Answers = {
  visitObjectType: null,
  visitObjectId: null,
  purpose: null,
  purposeName: null,
  content: null,
  ...noDetails,
  photos: null,
}
