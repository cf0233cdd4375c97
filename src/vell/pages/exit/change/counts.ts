import type { ExitDeviceLine, NoticeTicket } from '@/services/apis/types'
import { listOf } from '@/services/listOf'

/** One type of machine with the number that is still to leave; null while the user types. */
export type ExitRow = ExitDeviceLine & { num: number | null }

const countOf = ({ count }: ExitDeviceLine) => Number(count) || 0

export const verifiedOf = ({ verifiedCount }: ExitDeviceLine) => Number(verifiedCount) || 0

export const rowsOf = ({ exitDeviceList }: NoticeTicket): ExitRow[] =>
  listOf(exitDeviceList).map((line) => ({ ...line, num: countOf(line) }))

/** The types that still leave: a count of 0 takes a type out of the exit. */
export const chosenOf = (rows: ExitRow[]) => rows.filter(({ num }) => num !== null && num > 0)

/** Why a number cannot be taken; a text is told to the user. */
export function refusalOf(row: ExitRow, num: number | null): string | boolean {
  const verified = verifiedOf(row)
  if (num === null) return verified > 0
  if (verified && num < verified) return `有${verified}台设备已验机，不可以再减少了`
  return !Number.isInteger(num) || num < 0
}

/** Why there is nothing to send. */
export function complaintOf(rows: ExitRow[]) {
  if (!chosenOf(rows).length) return '请至少选择一台设备'
  return rows.every((row) => row.num === countOf(row)) ? '退场设备未修改' : undefined
}

/** What the server gets of a row. */
export const sentOf = (row: ExitRow) => ({
  ...row,
  id: row.customerSellItemId,
  requirementsId: row.customerSellItemId,
  checked: true,
})
