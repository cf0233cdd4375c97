import dayjs from 'dayjs'
import { DAY, today } from '../../time'
import type { Lease } from '../notices/leases'

/** What a machine's driver has written down for a day: from 6 to 9 hours, the same whenever one looks. */
export const hoursOn = ({ machineId }: Pick<Lease, 'machineId'>, day: string) =>
  6 + ((Number(machineId) + Number(day.slice(8))) % 4)

/** The days behind a machine since it came to its site. */
const daysBehind = ({ begin }: Pick<Lease, 'begin'>) =>
  Math.max(dayjs(today()).diff(begin.slice(0, 10), 'day'), 0)

/** How many hours it has worked there. */
export const hoursBehind = (lease: Pick<Lease, 'machineId' | 'begin'>) =>
  Array.from({ length: daysBehind(lease) }, (_, day) =>
    hoursOn(lease, dayjs(lease.begin).add(day, 'day').format(DAY)),
  ).reduce((sum, hours) => sum + hours, 0)
