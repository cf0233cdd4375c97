import type { ClueRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** Received from another store and not handed to anybody yet: until then the customer stays unknown. */
export const isMasked = ({ transferDisplayStatus }: ClueRecord) =>
  transferDisplayStatus === 'RECEIVER_TRANSFER_RECEIVING'

export function customerNameOf(clue: ClueRecord) {
  const name = clue.customerName ?? ''
  if (!isMasked(clue)) return name
  const [first = '', ...rest] = name
  return first + '*'.repeat(rest.length)
}

/** The first machines that are wanted, and when. */
export function demandText({ devices, entryDate }: ClueRecord) {
  const machines = listOf(devices)
    .slice(0, 3)
    .map(({ spuName, num }) => `${spuName ?? ''}${num ?? 0}台`)
  return `${machines.join(',')}，预计${entryDate ?? '-'}进场`
}
