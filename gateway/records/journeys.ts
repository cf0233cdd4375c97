import dayjs from 'dayjs'
import type { MachineStatus } from './machines'
import { EXCAVATOR_MERCHANT } from './merchants'
import type { NoticeKind, NoticeStage } from './notices'
import type { Order } from './orders'

type Journey = { kind: NoticeKind; stage: NoticeStage; machines?: MachineStatus }

export const daysSince = (time: string) => dayjs().startOf('day').diff(dayjs(time).startOf('day'), 'day')

/** By the days since the entry. */
const arrivals: Record<string, Journey> = {
  '-1': { kind: 'ENTER_NOTICE', stage: 'outbound', machines: 'readyDepart' },
  '0': { kind: 'ENTER_NOTICE', stage: 'transport', machines: 'depart' },
  '1': { kind: 'ENTER_NOTICE', stage: 'confirm', machines: 'delivered' },
}

/** By the days since the end of the lease. */
const departures: Record<string, Journey> = {
  '-1': { kind: 'EXIT_NOTICE', stage: 'dispatch', machines: 'waitExited' },
  '0': { kind: 'EXIT_NOTICE', stage: 'outbound', machines: 'waitExited' },
  '1': { kind: 'EXIT_NOTICE', stage: 'transport', machines: 'exited' },
  '2': { kind: 'EXIT_NOTICE', stage: 'confirm', machines: 'exited' },
}

/**
 * How far the machines of a signed order are when the gateway starts: by the notice that moves them, and by what they do
 * themselves. From then on the notices and the machines say it.
 */
export function journeyOf({ status, entryDate, endDate }: Order): Journey | undefined {
  if (status === 'END') return { kind: 'EXIT_NOTICE', stage: 'done' }
  if (status !== 'COMPLETED_SIGN') return undefined
  const since = daysSince(entryDate)
  // Nobody has sent for machines yet that are wanted in more than a week.
  if (since < -7) return undefined
  if (since < -1) return { kind: 'ENTER_NOTICE', stage: 'dispatch' }
  return (
    arrivals[since] ??
    departures[daysSince(endDate)] ?? { kind: 'ENTER_NOTICE', stage: 'done', machines: 'inService' }
  )
}

/** Excavators' customers who have two machines of their second type give these back before the rest. */
export const isGivenBack = (order: Order, line: number) =>
  order.merchantId === EXCAVATOR_MERCHANT &&
  journeyOf(order)?.machines === 'inService' &&
  line > 0 &&
  order.lines[line]?.num === 2
