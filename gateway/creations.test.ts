import { Apis } from '@/services/apis'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from './askAs'
import { accountOf } from './records/accounts'
import { authorizers } from './records/authorizers'
import { cardPacks, cards } from './records/cards'
import { clues } from './records/clues'
import { opportunities } from './records/opportunities'
import { orders } from './records/orders'
import { projects } from './records/projects'
import { storefronts } from './records/storefronts'
import { visits } from './records/visits'
import { startAnew, type Collection, type Row } from './store'

beforeEach(startAnew)
afterEach(() => jest.useRealTimers())

const manager = accountOf('13800000001')!
const [ask, askAsOther] = [askAs(manager), askAs(accountOf('13800000002')!)]

const { customerId, projectId } = orders.all().find(({ merchantId }) => merchantId === manager.merchantId)!
const visit = { visitType: 'VISIT', visitObjectType: 'PROJECT', visitObjectId: projectId }

type Case = [name: string, endpoint: Endpoint, records: Pick<Collection<Row>, 'all'>, sent: object]

test.each<Case>([
  ['lead', Apis.clue.add, clues, { customerId, projectId, entryDate: '2030-01-01' }],
  ['opportunity', Apis.business.add, opportunities, { customerId, projectId }],
  ['visit', Apis.lead.add, visits, visit],
  ['project', Apis.project.addProject, projects, { projectName: '云帆物流园' }],
])(
  'who sends a %s again since the answer got lost makes no second one',
  async (_, endpoint, records, sent) => {
    const before = records.all().length
    const added = () => records.all().length - before
    const [first, second] = await Promise.all([ask(endpoint, sent), ask(endpoint, { ...sent })])
    expect(second).toEqual(first)
    expect(added()).toBe(1)

    await ask(endpoint, { ...sent, remark: '另一个' })
    await askAsOther(endpoint, sent)
    expect(added()).toBe(3)

    jest.useFakeTimers({ now: Date.now() + 10 * 60 * 1000 })
    await ask(endpoint, sent)
    expect(added()).toBe(4)
  },
)

test('what was removed or changed since can be made anew', async () => {
  const add = async () => {
    await ask(Apis.lead.add, visit)
    return visits.all().at(-1)!.id
  }
  const id = await add()
  await ask(Apis.lead.delete, { id })
  expect(await add()).not.toBe(id)

  const lead = { customerId, projectId, entryDate: '2030-01-01' }
  const first = await ask(Apis.clue.add, lead)
  await ask(Apis.clue.edit, { ...lead, id: first?.id, entryDate: '2030-02-01' })
  expect((await ask(Apis.clue.add, lead))?.id).not.toBe(first?.id)
})

test('who opens the form anew means another entry, though it be alike', async () => {
  const { enter } = Apis.performance
  const order = { customerOrderId: '21065' }
  const { devices } = (await ask(enter.apply, order))!
  const [line] = devices!
  const entry = {
    ...order,
    deviceList: [{ ...line, num: 1 }],
    preEntryTime: '2030-01-01 08:00:00',
    logisticsMethods: 2,
    firstContactsName: '张师傅',
    firstContactsPhone: '13911112222',
  }
  const first = await ask(enter.create, entry)
  expect(await ask(enter.create, entry)).toBe(first)
  expect((await ask(enter.apply, order))?.devices?.[0]?.num).toBe(Number(line!.num) - 1)
  expect(await ask(enter.create, entry)).not.toBe(first)
})

test('a refusal is no answer to repeat', async () => {
  const person = {
    authorizerName: '周永强',
    authorizerIdNumber: '42010619850812001X',
    authorizerPhone: '13911112222',
  }
  const { id } = authorizers.add({
    merchantId: manager.merchantId!,
    customerId,
    name: person.authorizerName,
    idCardNo: person.authorizerIdNumber,
    phone: person.authorizerPhone,
    verified: true,
  })
  const add = () => ask(Apis.leagueOrder.addAuthorizer, { ...person, customerId })
  await expect(add()).rejects.toThrow('该授权人已存在')
  await ask(Apis.leagueOrder.deleteAuthorizer, { id })
  const added = await add()
  expect(added).not.toBe(id)
  expect(await add()).toBe(added)
})

test('a card that is bought twice is paid twice', async () => {
  const [pack] = cardPacks.all()
  storefronts.update(storefronts.find(manager.merchantId)!, { balance: 10_000 })
  const before = cards.all().length
  const buy = () => ask(Apis.merchant.cardPack.purchase, { cardPackageId: pack!.id })
  await buy()
  await buy()
  expect(cards.all()).toHaveLength(before + 2)
})
