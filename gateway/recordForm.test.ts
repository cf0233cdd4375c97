import { Apis } from '@/services/apis'
import { recordIn } from '@/services/recordIn'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from './askAs'
import { accountOf } from './records/accounts'
import { clues } from './records/clues'
import { customers } from './records/customers'
import { opportunities } from './records/opportunities'
import { orders } from './records/orders'
import { projects } from './records/projects'
import { startAnew, type Row } from './store'

const manager = accountOf('13800000001')!
const former = accountOf('13800000002')!
const next = accountOf('13800000022')!
const excavators = [accountOf('13800000007')!, accountOf('13800000071')!]

beforeEach(startAnew)

type Sent = Record<string, unknown>

const { customer, clue, project, business, contract, excavator } = Apis
const forms = {
  customer: { get: customer.get, save: customer.edit, records: customers },
  lead: { get: clue.get, save: clue.edit, records: clues },
  project: { get: project.getProject, save: project.editProject, records: projects },
  opportunity: { get: business.get, save: business.save, records: opportunities },
  contract: { get: excavator.contract.preEditInfo, save: excavator.contract.edit, records: orders },
  addenda: { get: contract.preEditInfo, save: contract.edit, records: orders },
}
type Form = { get: Endpoint<object | null>; save: Endpoint<unknown>; records: { all: () => Row[] } }

const settled = (change: Sent) => (opened: Sent) => ({
  settlementTerm: { ...recordIn(opened.settlementTerm), ...change },
})
const further = (change: Sent) => (opened: Sent) => ({
  extInfo: JSON.stringify({ ...recordIn(opened.extInfo), ...change }),
})

const open = [undefined, 'APPROVAL_FAILED', 'WAIT_START_SIGN']
type Editable = Row & { status?: string; merchantId?: string; contractId?: string }

/** The first record that the staff may still edit. */
const editable = ({ records }: Form, { merchantId } = manager) =>
  records
    .all()
    .find((row: Editable) => row.merchantId === merchantId && open.includes(row.status)) as Editable

test.each<[keyof typeof forms, (opened: Sent) => Sent, (opened: Sent) => Sent, (typeof manager)[]?]>([
  ['customer', () => ({ keyCustomer: 1 }), () => ({ contactAddress: { fullAddress: '沿江大道1号' } })],
  ['lead', () => ({ customerId: customers.all()[3]!.id }), () => ({ projectId: projects.all()[4]!.id })],
  ['project', () => ({ projectName: '云帆物流园二期' }), () => ({ constructionStage: 'NONE' })],
  ['opportunity', settled({ taxRate: 9 }), settled({ logisticsExemptionRule: 2 })],
  ['opportunity', further({ deviceFuelCost: 1 }), further({ specialContents: '夜间不施工' }), excavators],
  ['contract', settled({ beforeEnterPrepay: 5000 }), further({ specialContents: '夜间不施工' }), excavators],
  ['addenda', () => ({ invoiceLimitDay: '7' }), () => ({ specialContents: '夜间不施工' }), excavators],
])(
  'an old form leaves alone what a colleague has changed meanwhile (%s)',
  async (name, theirs, own, staff = [manager, former]) => {
    const { get, save }: Form = forms[name]
    const { id, contractId } = editable(forms[name], staff[0])
    const [ask, askOther] = staff.map(askAs)
    const opened = { ...(await ask!(get, { id, contractId })), contractId }
    const changed = { ...(await askOther!(get, { id, contractId })), contractId, ...theirs(opened) }
    await askOther!(save, changed)
    await ask!(save, { ...opened, ...own(opened) })
    expect(await ask!(get, { id, contractId })).toMatchObject({ ...theirs(opened), ...own(changed) })
  },
)

test('who saves an old form takes no customer back from whoever looks after him now, but who means to does', async () => {
  const order = orders.all().find(({ merchantId }) => merchantId === manager.merchantId)!
  const mine = [customers.get(order.customerId), order, opportunities.get(order.opportunityId)]
  for (const row of mine) row.salesId = former.id
  const { id } = mine[0]!
  const opened = await askAs(former)(customer.get, { id })
  const handOver = { toBdId: next.id, toBdName: next.name, toBdPhone: next.phone }
  await askAs(manager)(Apis.me.team.handover, { fromCustomerId: id, ...handOver })

  await askAs(former)(customer.edit, { ...opened, keyCustomer: 1 })
  expect(mine.map(({ salesId }) => salesId)).toEqual([next.id, next.id, next.id])

  const anew = await askAs(former)(customer.get, { id })
  await askAs(former)(customer.edit, { ...anew, salesBdId: former.id })
  expect(mine.map(({ salesId }) => salesId)).toEqual([former.id, former.id, former.id])
})

test("who corrects an order's people leaves the contact whom a colleague has named meanwhile", async () => {
  const { id, salesId } = orders
    .all()
    .find((row) => row.merchantId === manager.merchantId && row.status === 'WAIT_SIGN')!
  const people = async (ask: ReturnType<typeof askAs>) => {
    const basic = (await ask(Apis.leagueOrder.detail, { orderId: id }))?.basic
    return {
      id,
      authorizers: basic?.authorizers,
      partyAContacts: basic?.partyAContacts,
      partyAPhone: basic?.partyAPhone,
    }
  }
  const [ask, askOther] = [former, manager].map(askAs)
  const opened = await people(ask!)
  const other = { partyAContacts: next.name, partyAPhone: next.phone }
  await askOther!(Apis.leagueOrder.editOrder, { ...(await people(askOther!)), ...other })
  await ask!(Apis.leagueOrder.editOrder, { ...opened, authorizers: opened.authorizers?.slice(0, 1) })
  const saved = await people(ask!)
  expect(saved).toMatchObject(other)
  expect(saved.authorizers).toHaveLength(1)
  await ask!(Apis.leagueOrder.editOrder, { ...saved, ...opened })
  expect(orders.get(id)).toMatchObject({ salesId, contact: undefined })
})

test('a form that stays open after it was saved can take its own change back', async () => {
  const opportunity = opportunities.get(editable(forms.opportunity).id)
  const ask = askAs(former)
  const opened = await ask(business.get, { id: opportunity.id })
  await ask(business.save, { ...opened, entryDate: '2031-05-06' })
  await ask(business.save, opened!)
  expect(opportunity.entryDate).toBe(opened!.entryDate)
})

test('of two who change the machines of one opportunity, the second is told', async () => {
  const { id } = editable(forms.opportunity)
  const opened = (await askAs(former)(business.get, { id }))!
  const wanting = (num: number) => ({ ...opened, devices: opened.devices!.map((line) => ({ ...line, num })) })
  await askAs(manager)(business.get, { id })
  await askAs(manager)(business.save, wanting(7))
  const save = () => askAs(former)(business.save, wanting(8))
  await expect(save()).rejects.toThrow('刚被修改')
  await expect(save()).rejects.toThrow('刚被修改')
  // Without a change of his own to them, they stay as the manager wants them.
  await askAs(former)(business.save, { ...opened, note: '客户催得急' })
  expect(opportunities.get(id).demands[0]!.num).toBe(7)
})
