import type { ClueRecord } from '@/services/apis/types'

/** Received from another store and not handed to anybody yet: until then the customer stays unknown. */
export const isMasked = ({ transferDisplayStatus }: ClueRecord) =>
  transferDisplayStatus === 'RECEIVER_TRANSFER_RECEIVING'

/** The lead as far as it may be read. */
export function readableOf(clue: ClueRecord): ClueRecord {
  if (!isMasked(clue)) return clue
  const [first = '', ...rest] = clue.customerName ?? ''
  return { ...clue, customerName: first + '*'.repeat(rest.length), customerPhone: null }
}
