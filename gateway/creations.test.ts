import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import type { Endpoint } from '@/services/request/endpoint'
import { askAs } from './askAs'
import { mayLaunchConfirmation } from './business/notices/excavatorSteps'
import { accountOf, staffOf, type Account } from './records/accounts'
import { authorizers } from './records/authorizers'
import { cardPacks, cards } from './records/cards'
import { clues } from './records/clues'
import { deviceTransfers } from './records/deviceTransfers'
import { machines } from './records/machines'
import { notices } from './records/notices'
import { opportunities } from './records/opportunities'
import { orders } from './records/orders'
import { projects } from './records/projects'
import { storefronts } from './records/storefronts'
import { transfers } from './records/transfers'
import { visits } from './records/visits'
import { warehouses } from './records/warehouses'
import { startAnew, written, type Collection, type Row } from './store'
import { now, today } from './time'

beforeEach(startAnew)
afterEach(() => jest.useRealTimers())

const manager = accountOf('13800000001')!
const renter = accountOf('13800000007')!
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

/** A machine that goes from one yard to another. */
function moving() {
  const machine = machines.seenBy(manager).find(({ status }) => status === 'leaveUnused')!
  const other = warehouses.seenBy(manager).find(({ id }) => id !== machine.warehouseId)!
  const [transferOutId, transferInId] = [machine.warehouseId, other.id]
  return { transferOutId, transferInId, transferDeviceInstanceIds: [machine.id] }
}

const files = [{ url: 'paper.pdf', name: 'paper.pdf' }]
const unlinked = () => transfers.seenBy(manager).find(({ isLinked }) => !isLinked)!
const launchable = () => notices.seenBy(renter).find(mayLaunchConfirmation)!

type Change = [name: string, endpoint: Endpoint, account: Account, sent: () => object]

test.each<Change>([
  ['moves machines', Apis.deviceTransfer.add, manager, moving],
  [
    'puts money on a site',
    Apis.projectBilling.linkAmountForProjects,
    manager,
    () => {
      const { id: billPayFlowId, amount: associateAmount } = unlinked()
      return { associateProjects: [{ billPayFlowId, lesseesId: customerId, projectId, associateAmount }] }
    },
  ],
  [
    'puts money on an order',
    Apis.projectBilling.linkAmountForOrders,
    manager,
    () => {
      const { id: billPayFlowId, amount: allocateAmount } = unlinked()
      const { id } = orders.seenBy(manager).find(({ status }) => status === 'COMPLETED_SIGN')!
      return { billPayFlowId, paymentAllocateAmountList: [{ specificBizDataId: id, allocateAmount }] }
    },
  ],
  [
    "hands in an order's papers",
    Apis.leagueOrder.offlineSign,
    manager,
    () => {
      const { id } = orders.seenBy(manager).find(({ status, staged }) => status === 'WAIT_SIGN' && !staged)!
      return { id, orderContracts: files, signDate: today() }
    },
  ],
  [
    "hands in a contract's papers",
    Apis.excavator.contract.offlineSign,
    renter,
    () => {
      const { contractId } = orders.seenBy(renter).find(({ status }) => status === 'WAIT_SIGN')!
      return { contractId, contractFiles: files, signDate: today() }
    },
  ],
  [
    'has an entry confirmed',
    Apis.enter.notice.signConfirmOrder,
    manager,
    () => {
      const { id } = notices.seenBy(manager).find(({ stage }) => stage === 'confirm')!
      return { noticeTicketId: id, confirmType: 3, confirmSubType: 1 }
    },
  ],
  [
    'launches a confirmation',
    Apis.performance.enter.launchConfirm,
    renter,
    () => {
      const { id, machineIds } = launchable()
      return { noticeTicketId: id, deviceInstanceIds: machineIds }
    },
  ],
  [
    'hands in a confirmation',
    Apis.excavator.exit.uploadSignedFile,
    renter,
    () => {
      const { id } = notices.update(launchable(), { confirmationSentAt: now() })
      return { noticeId: id, files }
    },
  ],
])(
  'who %s and sends it again is told that it is done, and nothing else is',
  async (_, endpoint, account, request) => {
    const sent = request()
    const first = await askAs(account)(endpoint, sent)
    const records = written()
    expect(await askAs(account)(endpoint, { ...sent })).toEqual(first)

    await expect(askAs(account)(endpoint, { ...sent, remark: '另一个' })).rejects.toThrow()
    const colleague = staffOf(account.merchantId!).find(({ id }) => id !== account.id)!
    await expect(askAs(colleague)(endpoint, sent)).rejects.toThrow()
    expect(written()).toBe(records)
  },
)

test('a machine that has come back goes out again, though the request be the same', async () => {
  const there = moving()
  const back = { ...there, transferOutId: there.transferInId, transferInId: there.transferOutId }
  const before = deviceTransfers.all().length
  for (const sent of [there, back, there, back]) await ask(Apis.deviceTransfer.add, sent)
  expect(deviceTransfers.all()).toHaveLength(before + 4)
})

const { enter } = Apis.performance
const order = { customerOrderId: '21065' }
const entryOf = (deviceList: object[]) => ({
  ...order,
  deviceList,
  preEntryTime: '2030-01-01 08:00:00',
  logisticsMethods: 2,
  firstContactsName: '张师傅',
  firstContactsPhone: '13911112222',
})

test('an entry of all machines passes its check again, and there is one', async () => {
  const send = async (entry: object) => [await ask(enter.createValid, entry), await ask(enter.create, entry)]
  const entry = entryOf(listOf((await ask(enter.apply, order))?.devices))
  const first = await send(entry)
  expect(await send(entry)).toEqual(first)
  await expect(send({ ...entry, logisticsMethods: 3 })).rejects.toThrow('最多还可进场0台')
})

test('who opens the form anew means another entry, though it be alike', async () => {
  const [line] = listOf((await ask(enter.apply, order))?.devices)
  const entry = entryOf([{ ...line, num: 1 }])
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
