import { customers } from '../../records/customers'
import { beginDelivery, deliveryOf } from '../../records/deliveries'
import { STORE_MERCHANT } from '../../records/merchants'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { startAnew } from '../../store'
import { receivableOf } from '../money/billing'

afterEach(() => jest.useRealTimers())

test.each<[string, today: string, begin: string, end: string | undefined, days: object]>([
  ['runs over a leap day', '2028-03-01 09:00', '2028-01-31 08:00', undefined, { '01': 1, '02': 29, '03': 1 }],
  ['began last thing last year', '2027-01-01 00:10', '2026-12-31 15:00', undefined, { '01': 1 }],
  ['ended early', '2027-03-31 23:50', '2027-02-28 09:59', '2027-03-31 09:59', { '02': 1, '03': 30 }],
  ['ended late', '2027-03-31 23:50', '2027-02-28 09:59', '2027-03-31 15:00', { '02': 1, '03': 31 }],
  ['has half days', '2027-03-31 23:50', '2027-02-28 10:00', '2027-03-31 14:59', { '02': 0.5, '03': 30.5 }],
  ['lasted for a day', '2027-04-30 18:00', '2027-04-30 09:00', '2027-04-30 15:00', { '04': 1 }],
  ['ended before ten', '2027-04-30 18:00', '2027-04-30 08:00', '2027-04-30 09:30', { '04': 0.5 }],
  ['ended at noon', '2027-04-30 18:00', '2027-04-30 11:00', '2027-04-30 14:00', { '04': 0.5 }],
  ['lasted for a night', '2027-04-30 18:00', '2027-04-29 16:00', '2027-04-30 08:00', { '04': 0.5 }],
  ['has just begun', '2027-04-30 18:00', '2027-04-30 17:00', undefined, {}],
])('a machine is paid for by the day: its lease %s', (_, today, begin, end, days) => {
  jest.useFakeTimers({ now: new Date(today) })
  startAnew()
  const entry = notices
    .all()
    .find(
      ({ merchantId, kind, stage, logisticsMethod, orderId }) =>
        merchantId === STORE_MERCHANT &&
        kind === 'ENTER_NOTICE' &&
        stage === 'done' &&
        logisticsMethod !== 1 &&
        orders.get(orderId).status === 'COMPLETED_SIGN' &&
        !notices.all().some((row) => row.orderId === orderId && row.kind === 'EXIT_NOTICE'),
    )!
  // The planned time no longer counts once the machines have arrived.
  deliveryOf(entry).leaseTime = `${begin}:00`
  if (end) beginDelivery(notices.add({ ...entry, id: undefined, kind: 'EXIT_NOTICE', time: `${end}:00` }))

  const { projectId, customerId } = orders.get(entry.orderId)
  const { bills } = receivableOf(projects.get(projectId), customers.get(customerId))
  const rents = bills
    .flatMap(({ charges }) => charges)
    .filter(({ kind, machineId }) => kind === 'rent' && machineId === entry.machineIds[0])
  expect(Object.fromEntries(rents.map(({ from, rent }) => [from.slice(5, 7), rent?.days]))).toEqual(days)
})
