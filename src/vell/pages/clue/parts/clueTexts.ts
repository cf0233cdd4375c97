import type { ClueRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** Received from another store and not handed to anybody yet: until then the customer stays unknown. */
const isMasked = ({ transferDisplayStatus }: ClueRecord) =>
  transferDisplayStatus === 'RECEIVER_TRANSFER_RECEIVING'

const isOwn = ({ transferDisplayStatus: status }: ClueRecord) =>
  status === 'UN_TRANSFER' || status === 'RECEIVER_TRANSFERRED'

export const statusText = (clue: ClueRecord) =>
  (isOwn(clue) ? undefined : clue.transferDisplayStatusDesc) || clue.statusDesc

/** The wanted machines for the lead's cards, without days: those are agreed later, with the opportunity. */
export function readableOf(clue: ClueRecord): ClueRecord {
  const devices = listOf(clue.devices).map((line) => ({ ...line, leasingDays: null }))
  if (!isMasked(clue)) return { ...clue, devices }
  const [first = '', ...rest] = clue.customerName ?? ''
  return { ...clue, devices, customerName: first + '*'.repeat(rest.length), customerPhone: null }
}
