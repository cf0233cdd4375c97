import { Collection, ofMerchant, type Key } from '../store'

/** At which step of its way a machine was looked over. */
export type InspectionKind = 'outbound' | 'enter' | 'exit' | 'warehousing' | 'reorganize'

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
  photos: string[]
  inspector: string
  time: string
}

export const inspections = new Collection<Inspection>(61001, ofMerchant, () => [])

/** The latest one; a machine may be inspected again. */
export const inspectionOf = (kind: InspectionKind, noticeId: string, machineId: Key) =>
  inspections
    .all()
    .findLast((row) => row.kind === kind && row.noticeId === noticeId && row.machineId === machineId)
