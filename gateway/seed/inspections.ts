import type { Id } from '@/services/apis/types'
import { Collection } from '../store'

/** At which step of its way a machine was looked over. */
export type InspectionKind = 'outbound' | 'enter' | 'exit' | 'warehousing' | 'reorganize'

/** What the inspection pages write, and the notices read. */
export type Inspection = {
  id: string
  kind: InspectionKind
  machineId: string
  /** The notice, or the ticket, that the machine goes with. */
  noticeId: string
  /** What was found at fault; empty when everything is in order. */
  faults: string[]
  remark: string
  photos: string[]
  inspector: string
  time: string
}

export const inspections = new Collection<Inspection>(61001, () => [])

/** The latest one; a machine may be inspected again. */
export const inspectionOf = (kind: InspectionKind, noticeId: Id, machineId: Id) =>
  inspections
    .filter(
      (row) => row.kind === kind && row.noticeId === String(noticeId) && row.machineId === String(machineId),
    )
    .at(-1)
