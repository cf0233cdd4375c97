import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../askAs'
import { accountOf } from '../seed/accounts'
import { clues, type Clue } from '../seed/clues'
import { customers } from '../seed/customers'
import { notices, type Notice, type NoticeStage } from '../seed/notices'
import { readyStatus, readyTickets, type ReadyTicket } from '../seed/readyTickets'
import { repairs, type Repair, type RepairStatus } from '../seed/repairs'
import { transports, type Transport } from '../seed/transports'
import { startAnew, type Collection, type Row } from '../store'
import { today } from '../time'
import { tellNext } from './tellNext'

beforeEach(startAnew)

const people = {
  manager: accountOf('13800000001')!,
  sales: accountOf('13800000002')!,
  keeper: accountOf('13800000003')!,
  repairer: accountOf('13800000004')!,
  driver: accountOf('13800000005')!,
}
type Person = keyof typeof people

/** The titles of what somebody's feed says of a record. */
async function toldOf(person: Person, { id }: Row) {
  const feed = await askAs(people[person])(Apis.message.list, { page: 1, size: 500 })
  return listOf(feed?.records).flatMap(({ title, buttons, navigate }) =>
    Object.values(buttons?.[0]?.params ?? navigate?.params ?? {}).includes(id) ? [title] : [],
  )
}

type Case = {
  doer: Person
  asked: Person
  title: string
  /** The record, and what the doer and then somebody else does to it. */
  begin: () => [record: Row, act: () => void, next: () => void]
}

/** A record of the store, taken through two states. */
const through = <R extends Row & { merchantId: string }>(
  records: Collection<R>,
  is: (row: R) => boolean,
  ...states: Partial<Omit<R, 'id'>>[]
) => {
  const row = records.all().find((one) => one.merchantId === people.manager.merchantId && is(one))!
  const [act, next] = states.map((state) => () => void records.update(row, state))
  return [row, act!, next!] as [Row, () => void, () => void]
}

const notice = (kind: Notice['kind'], from: NoticeStage, ...stages: NoticeStage[]) =>
  through(notices, (row) => row.kind === kind && row.stage === from, ...stages.map((stage) => ({ stage })))
const repair = (from: RepairStatus, ...statuses: RepairStatus[]) =>
  through(
    repairs,
    (row: Repair) => row.status === from && row.delivererId !== undefined,
    ...statuses.map((status) => ({ status, delivererId: people.repairer.id })),
  )

test.each<Case>([
  {
    doer: 'manager',
    asked: 'keeper',
    title: '设备待出库',
    begin: () => notice('ENTER_NOTICE', 'dispatch', 'outbound', 'transport'),
  },
  {
    doer: 'sales',
    asked: 'manager',
    title: '进场通知待处理',
    begin: () => notice('ENTER_NOTICE', 'cancelled', 'dispatch', 'outbound'),
  },
  {
    doer: 'manager',
    asked: 'repairer',
    title: '新的整备工单',
    begin: () =>
      through(
        readyTickets,
        (row: ReadyTicket) => readyStatus(row) === 'WAIT_DISPATCH',
        { processorId: people.repairer.id, doneAt: {} },
        { doneAt: { CLEAN: '2030-01-01', CHECK: '2030-01-01' } },
      ),
  },
  {
    doer: 'manager',
    asked: 'repairer',
    title: '维修方案被驳回',
    begin: () => repair('AUDITING', 'REJECT', 'AUDITING'),
  },
  {
    doer: 'manager',
    asked: 'driver',
    title: '新的运输任务',
    begin: () =>
      through(
        transports,
        (row: Transport) => row.stage === 'PENDING' && row.driverId !== people.driver.id,
        { driverId: people.driver.id, stage: 'PENDING' },
        { stage: 'ARRIVE_LOAD_CLOCKED' },
      ),
  },
])('$asked is asked "$title" until it is done', async ({ doer, asked, title, begin }) => {
  const [record, act, next] = begin()
  expect(await toldOf(asked, record)).not.toContain(title)
  tellNext(people[doer], act)
  expect((await toldOf(asked, record)).filter((one) => one === title)).toHaveLength(1)
  expect(await toldOf(doer, record)).not.toContain(title)
  next()
  expect(await toldOf(asked, record)).not.toContain(title)

  // Whom it concerns once more is told once more, not twice.
  tellNext(people[doer], act)
  expect((await toldOf(asked, record)).filter((one) => one === title)).toHaveLength(1)
})

test('a lead that is on its way to another store waits for nobody, until it comes back', async () => {
  const isOpen = (row: Clue) => row.stage === 'OPEN' && row.entryDate >= today() && !row.transfer
  const lead = clues.all().find((row) => row.salesId === people.sales.id && isOpen(row))!
  expect(await toldOf('sales', lead)).toEqual(['线索待转化'])
  const [store] = listOf(await askAs(people.sales)(Apis.clue.getTransferStoreList, { id: lead.id }))
  const receiver = { receiveStoreId: store?.storeId, receiveMerchantId: store?.merchantId }
  await askAs(people.sales)(Apis.clue.transfer, { id: lead.id, ...receiver })
  expect(await toldOf('sales', lead)).toEqual([])
  tellNext(people.manager, () => clues.update(lead, { transfer: undefined }))
  expect(await toldOf('sales', lead)).toEqual(['线索待转化'])
})

test('who gets a customer hears of it', async () => {
  const customer = customers.all().find(({ salesId }) => salesId === people.sales.id)!
  const next = accountOf('13800000022')!
  await askAs(people.manager)(Apis.me.team.handover, {
    fromCustomerId: customer.id,
    toBdId: next.id,
    toBdName: next.name,
    toBdPhone: next.phone,
  })
  const { records } = (await askAs(next)(Apis.message.list, { page: 1, size: 1 }))!
  expect(records?.[0]).toMatchObject({ title: '收到转交的客户', navigate: { params: { id: customer.id } } })
})
