import { begin } from './begin'
import { awaitsMachines } from './business/machines/warehouseMoves'
import { excavatorRepairs } from './records/excavatorRepairs'
import { leadOrders, leads } from './records/leads'
import { machines } from './records/machines'
import { notices } from './records/notices'
import { opportunities } from './records/opportunities'
import { orders } from './records/orders'
import { projects } from './records/projects'
import { repairs } from './records/repairs'
import { now } from './time'

beforeEach(begin)

test('whatever is on its way back at the start is awaited by a warehouse', () => {
  const awaited = notices
    .all()
    .filter(awaitsMachines)
    .flatMap(({ machineIds }) => machineIds)
  const leaving = machines.all().filter(({ status }) => status === 'exited')
  expect(leaving.map(({ id }) => id).sort()).toEqual(awaited.sort())
})

test.each<[string, () => { time?: string; after?: string }[]]>([
  [
    'opportunities before their sites',
    () =>
      opportunities
        .all()
        .map(({ createTime: time, projectId }) => ({ time, after: projects.find(projectId)?.createTime })),
  ],
  [
    'orders before their opportunities',
    () =>
      orders.all().map(({ createTime: time, opportunityId }) => ({
        time,
        after: opportunities.get(opportunityId).createTime,
      })),
  ],
  [
    'repairs on sites before their machines have come there',
    () =>
      [
        ...repairs.all().map(({ steps, ...repair }) => ({ ...repair, time: steps.at(-1)?.createTime })),
        ...excavatorRepairs.all().map((repair) => ({ ...repair, time: repair.createTime })),
      ].map(({ time, orderId, machineId }) => ({
        time,
        after: notices
          .all()
          .find((entry) => entry.orderId === orderId && entry.machineIds.includes(machineId))?.time,
      })),
  ],
  [
    'purchases of leads before they were on offer',
    () => leadOrders.all().map(({ time, leadId }) => ({ time, after: leads.get(leadId).publishedAt })),
  ],
])('at the start there are no %s', (_, rows) => {
  const known = rows().filter(({ after }) => after)
  expect(known.length).toBeGreaterThan(0)
  expect(known.filter(({ time = '', after = '' }) => time < after || time > now())).toEqual([])
})
