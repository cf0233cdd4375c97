import { cardPacks, cards } from './records/cards'
import { customers } from './records/customers'
import { damages } from './records/damages'
import { inspectionOf } from './records/inspections'
import { leadOrders, leads } from './records/leads'
import { machines, tonsOf } from './records/machines'
import { notices } from './records/notices'
import { orders } from './records/orders'
import { projects } from './records/projects'
import { transports } from './records/transports'
import { vehicles, vehicleTypes } from './records/vehicles'
import { begin } from './begin'
import { awaitsMachines } from './business/machines/warehouseMoves'
import { termsOf } from './business/orders/agreement'

test('whatever is on its way back at the start is awaited by a warehouse', () => {
  begin()
  const awaited = notices
    .all()
    .filter(awaitsMachines)
    .flatMap(({ machineIds }) => machineIds)
  const leaving = machines.all().filter(({ status }) => status === 'exited')
  expect(leaving.map(({ id }) => id).sort()).toEqual(awaited.sort())
})

test.each<[string, () => object[]]>([
  [
    'machines that travel otherwise than was agreed',
    () =>
      notices
        .all()
        .filter(
          ({ orderId, logisticsMethod }) => termsOf(orders.get(orderId)).logisticsMethods !== logisticsMethod,
        ),
  ],
  [
    'freight for what the customer fetches himself',
    () => notices.all().filter(({ logisticsMethod, freight }) => logisticsMethod === 2 && freight),
  ],
  [
    'lorries that bear too much',
    () =>
      transports
        .all()
        .filter(
          ({ vehicleId, machineIds }) => tonsOf(machineIds) > vehicleTypes[vehicles.get(vehicleId).type].tons,
        ),
  ],
  [
    'damages that nobody has found',
    () =>
      damages
        .all()
        .filter(
          ({ noticeId, machineId }) => noticeId && !inspectionOf('exit', noticeId, machineId)?.faults.length,
        ),
  ],
  [
    'sites that are older than their customers',
    () => projects.all().filter((site) => site.createTime < customers.get(site.customerId!).createTime),
  ],
  [
    'orders that are older than their sites',
    () => orders.all().filter((order) => order.createTime < projects.get(order.projectId).createTime),
  ],
  [
    'leads that were bought before they were offered, or with a card for others',
    () =>
      leadOrders.all().filter(({ leadId, time, cardId }) => {
        const { publishedAt, needs } = leads.get(leadId)
        const { categories = [] } = cardPacks.find(cards.find(cardId)?.packId) ?? {}
        return (
          time < publishedAt || (categories.length && !needs.some(({ value }) => categories.includes(value)))
        )
      }),
  ],
])('at the start there are no %s', (_, wrongs) => {
  begin()
  expect(wrongs()).toEqual([])
})
