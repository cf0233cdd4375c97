import type { ExcavatorMachine } from '@/services/apis/types'
import { dayOf } from '@/services/dates'

const FIRST_DAY = '2020-01-01'

/** The day from which, or until which, the customer pays for a machine. */
export type LeaseDay = {
  label: string
  text: string
  /** The day at which the picker opens; without one it opens at today. */
  start: string | undefined
  earliest: string
  /** The server's name for the day. */
  field: 'leaseBeginTime' | 'leaseEndTime'
}

export function leaseDayOf(
  { deviceFmsInfo }: ExcavatorMachine,
  notice: { isEntry: boolean; releaseTime?: string | null },
): LeaseDay {
  const { leaseBeginTime, checkTime, leaseEndTime } = deviceFmsInfo ?? {}
  const start = dayOf(notice.isEntry ? leaseBeginTime || checkTime : leaseEndTime || notice.releaseTime)
  const text = start ?? '-'
  return notice.isEntry
    ? { label: '交付日期', text, start, earliest: FIRST_DAY, field: 'leaseBeginTime' }
    : { label: '退租日期', text, start, earliest: dayOf(leaseBeginTime) ?? FIRST_DAY, field: 'leaseEndTime' }
}
