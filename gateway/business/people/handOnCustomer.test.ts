import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { clues, type Clue } from '../../records/clues'
import { customers } from '../../records/customers'
import { opportunities } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { visits } from '../../records/visits'
import { startAnew } from '../../store'
import { today } from '../../time'

const manager = accountOf('13800000001')!
const former = accountOf('13800000002')!
const next = accountOf('13800000022')!
const third = accountOf('13800000023')!

beforeEach(startAnew)

const handTo = { toBdId: next.id, toBdName: next.name, toBdPhone: next.phone }
const saved = async (id: string) => {
  const record = (await askAs(manager)(Apis.customer.get, { id }))!
  return askAs(manager)(Apis.customer.edit, { ...record, salesBdId: next.id })
}

test.each([
  ['hands him on', (id: string) => askAs(manager)(Apis.me.team.handover, { fromCustomerId: id, ...handTo })],
  [
    'hands on all of a colleague',
    () => askAs(manager)(Apis.me.team.handover, { fromBdId: former.id, ...handTo }),
  ],
  ['names another in his form', saved],
])('a customer takes his orders, demands and tasks along when the manager %s', async (_, handOn) => {
  const isOpen = (row: Clue) => row.stage === 'OPEN' && row.entryDate >= today() && !row.transfer
  const lead = clues.all().find((row) => row.salesId === former.id && isOpen(row))!
  const { customerId } = lead
  const order = orders.all().find(({ merchantId }) => merchantId === manager.merchantId)!
  for (const record of [customers.get(customerId), order, opportunities.get(order.opportunityId)]) {
    Object.assign(record, { salesId: former.id }, record !== customers.get(customerId) && { customerId })
  }
  const others = opportunities.add({
    ...opportunities.get(order.opportunityId),
    id: undefined,
    salesId: third.id,
  })
  const visit = visits.add({ ...visits.all()[0]!, id: undefined, salesId: former.id, customerId })
  const task = async (account: typeof former) => {
    const feed = await askAs(account)(Apis.message.list, { page: 1, size: 500 })
    return feed?.records?.some(
      (row) =>
        row?.title === '线索待转化' && row.buttons?.[0]?.params?.id === lead.id && row.status === 'UNREAD',
    )
  }
  expect([await task(former), await task(next)]).toEqual([true, false])

  await handOn(customerId)
  const detail = await askAs(next)(Apis.leagueOrder.detail, { orderId: order.id })
  expect(detail?.basic).toMatchObject({ partyAContacts: next.name, partyAPhone: next.phone })
  const names = [lead, order, opportunities.get(order.opportunityId), others, visit].map((row) => row.salesId)
  expect(names).toEqual([next.id, next.id, next.id, third.id, former.id])
  expect([await task(former), await task(next)]).toEqual([false, true])
  // His page asks for his visits by whoever looks after him.
  const asked = { salesBdIds: [next.id], search: customers.get(customerId).phone }
  const found = await askAs(next)(Apis.lead.page, asked)
  expect(found?.records?.map((row) => row?.id)).toContain(visit.id)
})
