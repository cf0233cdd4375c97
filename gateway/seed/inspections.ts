import { Collection, ofMerchant, type Key } from '../store'

/** At which step of its way a machine was looked over. */
export type InspectionKind = 'outbound' | 'enter' | 'exit' | 'warehousing' | 'reorganize'

/** What may be charged for besides the rent. */
export const feeTypes = {
  CLEANING: '清洁费',
  MISSING_PART: '附件缺失',
  WAITING: '现场等候费',
  CRANE: '吊装费',
}

export type Fee = { additionType: string; amount: string; remark: string }

/** What the inspection pages write, and the notices read. */
export type Inspection = {
  id: Key
  /** Whose the machine is. */
  merchantId: Key
  kind: InspectionKind
  machineId: Key
  /** The notice, or the ticket, that the machine goes with. */
  noticeId: string
  /** What was found at fault; empty when everything is in order. */
  faults: string[]
  remark: string
  /** Their keys in the storage. */
  photos: string[]
  fees: Fee[]
  inspector: string
  time: string
}

export const inspections = new Collection<Inspection>(61001, ofMerchant, () => [])

/** The latest one; a machine may be inspected again. */
export const inspectionOf = (kind: InspectionKind, noticeId: string, machineId: Key) =>
  inspections
    .all()
    .findLast((row) => row.kind === kind && row.noticeId === noticeId && row.machineId === machineId)
