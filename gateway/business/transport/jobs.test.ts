import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { accountOf, accounts } from '../../records/accounts'
import { deliveryOf } from '../../records/deliveries'
import { machines } from '../../records/machines'
import { messages } from '../../records/messages'
import { notices, type Notice, type NoticeKind } from '../../records/notices'
import { carrierOrders, transports, transportsOf, type Transport } from '../../records/transports'
import { warehouses } from '../../records/warehouses'
import { startAnew, type Key } from '../../store'
import { inDays } from '../../time'
import { swapMachines } from '../notices/swapMachine'
import { tellNext } from '../news/tellNext'
import { linesOn } from './carriage'
import { takeIn } from '../machines/warehouseMoves'
import { keepAt, yardOf, type Yard } from '../machines/yards'

const manager = accountOf('13800000001')!
const dispatcher = accountOf('13800000006')!
const store = askAs(manager)

beforeEach(startAnew)

/** A notice whose lorries are still to set off. */
const pending = (wanted: NoticeKind) =>
  notices.all().find(({ id, kind, merchantId, stage }) => {
    const isOpen = kind === wanted && stage === 'outbound' && merchantId === manager.merchantId
    return isOpen && transportsOf(id).length > 0
  })!

/** Such an entry, with the first lorry's driver. */
function pendingEntry() {
  const entry = pending('ENTER_NOTICE')
  const [lorry] = transportsOf(entry.id)
  return { entry, lorry: lorry!, driver: accounts.get(lorry!.driverId) }
}

const textsFor = (accountId: string) =>
  messages
    .all()
    .filter((message) => message.accountId === accountId)
    .map(({ content }) => content)

const yardsOf = ({ machineIds }: Transport) => {
  const own = yardOf(machines.get(machineIds[0]!))
  const other = warehouses
    .all()
    .find(({ id, merchantId }) => merchantId === manager.merchantId && id !== own.id)!
  return [own, other] as const
}

/** A free machine that stands in a yard takes the place of the lorry's first. */
function exchange(entry: Notice, { machineIds }: Transport, yard: Yard) {
  const come = machines.all().find(({ merchantId, status }) => {
    return merchantId === manager.merchantId && status === 'leaveUnused'
  })!
  keepAt(come, yard)
  swapMachines(entry, [[machineIds[0]!, come.id]])
}

type Change = (entry: Notice, lorry: Transport) => unknown

test.each<[string, string, Change]>([
  [
    'is moved to another day',
    '原卸车时间',
    ({ id }) => {
      const sent = { noticeTicketId: id, enterSiteTime: inDays(5, 14), command: '1' }
      return store(Apis.performance.enter.modify, sent)
    },
  ],
  [
    'is cancelled',
    '已取消',
    ({ id }) => store(Apis.performance.enter.cancel, { noticeTicketId: id, cancelReason: ['PLAN_CHANGED'] }),
  ],
  [
    'gets a machine of another yard',
    '原装车地',
    (entry, lorry) => tellNext(manager, () => exchange(entry, lorry, yardsOf(lorry)[1])),
  ],
])('driver and dispatcher are told when an entry %s', async (_, told, change) => {
  const { entry, lorry, driver } = pendingEntry()
  const people = [driver.id, dispatcher.id]
  const before = people.map((id) => textsFor(id).length)
  await change(entry, lorry)
  const news = people.map((id, index) => textsFor(id).slice(before[index]))
  expect(news).toEqual([[expect.stringContaining(told)], [expect.stringContaining(told)]])
})

test('a job that was changed twice is told by its last state alone', async () => {
  const { entry, driver } = pendingEntry()
  for (const day of [5, 6]) {
    const put = { noticeTicketId: entry.id, enterSiteTime: inDays(day, 14), command: '1' }
    await store(Apis.performance.enter.modify, put)
  }
  const changes = textsFor(driver.id).filter((text) => text?.startsWith('改为'))
  expect(changes).toEqual([expect.stringContaining(inDays(6).slice(5, 10))])
})

test('a job that was put off is last among those that wait, and its task tells the new day', async () => {
  const { entry, lorry, driver } = pendingEntry()
  const put = { noticeTicketId: entry.id, enterSiteTime: inDays(5, 14), command: '1' }
  await store(Apis.performance.enter.modify, put)
  const ask = askAs(driver)
  const waiting = await ask(Apis.order.transport.list, { transportWorkOrderStatus: 'PENDING' })
  const times = waiting!.records!.map((row) => String(row!.loadingInfo!.loadingTime))
  expect(times.length).toBeGreaterThan(1)
  expect([times, waiting!.records!.at(-1)]).toMatchObject([
    times.toSorted(),
    { transportWorkOrderId: lorry.id },
  ])
  const { records } = (await ask(Apis.message.list, { page: 1, size: 50 }))!
  const tasks = records!.filter((row) => row!.messageType === 'TASK').map((row) => row!.content)
  expect(tasks).toContainEqual(expect.stringContaining(times.at(-1)!.slice(5, 16)))
})

type Sent = Awaited<ReturnType<typeof lorriesOf>>[number]

/** An order's lorries, as its dispatcher's phone sends them when he has changed nothing. */
async function lorriesOf(order: { expressOrderId: Key }) {
  const sent = listOf((await askAs(dispatcher)(Apis.dispatch.enter.detail, order))!.workOrderList)
  return sent.map(({ transportWorkOrderId, vehicleInfo, driverInfo, ...load }) => ({
    transportWorkOrderId,
    vehicleId: vehicleInfo?.vehicleId,
    driverId: driverInfo?.id,
    dispatchJobs: listOf(load.deviceCustomerSellItems).map(({ deviceCustomerSellitemId, num }) => ({
      deviceCustomerSpuId: deviceCustomerSellitemId,
      dispatchNum: num,
    })),
  }))
}

test('a driver whose job went to a colleague reads that it was called off', async () => {
  const { lorry, driver } = pendingEntry()
  const colleague = accountOf('13800000052')!
  const order = { expressOrderId: lorry.carrierOrderId }
  const workOrderList = (await lorriesOf(order)).map(({ driverId, ...sent }) => ({
    ...sent,
    driverId: driverId === driver.id ? colleague.id : driverId,
  }))
  await askAs(dispatcher)(Apis.dispatch.enter.redispatch, { ...order, workOrderList })
  const { message, delivery } = Apis
  const news = listOf((await askAs(driver)(message.list, { page: 1, size: 50 }))!.records)
  const { params } = news.find(({ title }) => title === '运输任务已取消')!.navigate!
  expect(await askAs(driver)(delivery.enter.detail, params!)).toMatchObject({
    transportWorkOrderStatus: 'CANCEL',
    noticeMsg: expect.stringContaining('已取消派车'),
  })
  const taken = transportsOf(lorry.noticeId).find(({ driverId }) => driverId === colleague.id)
  expect(taken?.machineIds).toEqual(lorry.machineIds)
})

test('a driver who is in the yard is sent nowhere else, and who was shown another yard does not clock in', async () => {
  const { entry, lorry, driver } = pendingEntry()
  const { detail, driverClock } = Apis.delivery.enter
  const query = { transportWorkOrderId: lorry.id }
  const placeShown = async () => (await askAs(driver)(detail, query))!.loadingInfo!.loadingAddress!
  const clockIn = (addressTitle: unknown) =>
    askAs(driver)(driverClock, { ...query, clockType: 'LOADING_CLOCK', lat: 30, lng: 114, addressTitle })
  const [own, other] = yardsOf(lorry)
  const { addressTitle: old } = await placeShown()
  for (const id of lorry.machineIds) keepAt(machines.get(id), other)
  expect(await clockIn(old)).toMatchObject({ result: false, info: expect.stringContaining('装车地') })
  const { addressTitle } = await placeShown()
  expect(addressTitle).toBe(other.name)
  expect(await clockIn(addressTitle)).toMatchObject({ result: true })
  expect(() => exchange(entry, lorry, own)).toThrow(other.name)
})

type Begin = (notice: Notice, lorry: Transport) => unknown

const clockIn =
  (stage: Transport['stage'], clockType: string): Begin =>
  (_, lorry) => {
    transports.update(lorry, { stage })
    const clock = { transportWorkOrderId: lorry.id, clockType, lat: 30, lng: 114 }
    return askAs(accounts.get(lorry.driverId))(Apis.delivery.enter.driverClock, clock)
  }

/** The store looks machines over on the site, though no driver has told that he brought them. */
async function inspectOnSite(entry: Notice, machineIds: Key[]) {
  notices.update(entry, { stage: 'transport' })
  for (const deviceInstanceId of machineIds)
    await store(Apis.inspection.enter.finishCheck, { noticeTicketId: entry.id, deviceInstanceId })
}

test.each<[string, NoticeKind, Begin]>([
  ['loads', 'ENTER_NOTICE', clockIn('PENDING', 'LOADING_CLOCK')],
  ['unloads', 'ENTER_NOTICE', clockIn('ARRIVE_LOAD_LOADED', 'UNLOADING_CLOCK')],
  [
    'has brought a machine that was inspected since',
    'ENTER_NOTICE',
    (entry, { machineIds }) => inspectOnSite(entry, machineIds.slice(0, 1)),
  ],
  [
    'has brought a machine back',
    'EXIT_NOTICE',
    (exit, { machineIds }) => takeIn(exit, machineIds.slice(0, 1), ''),
  ],
])('a lorry that breaks down is replaced while the other one %s, which stays as it is', async (...step) => {
  const [, kind, begin] = step
  const notice = pending(kind)
  const [lorry, broken] = transportsOf(notice.id) as [Transport, Transport]
  const { machineIds } = broken
  await begin(notice, lorry)
  const order = carrierOrders.get(lorry.carrierOrderId)
  const expressOrderId = order.id
  const { detail, redispatch } = Apis.dispatch.enter
  const ask = askAs(dispatcher)
  expect(await ask(detail, { expressOrderId })).toMatchObject({ enableRedispatch: true })

  const [own, other] = (await lorriesOf({ expressOrderId })) as [Sent, Sent]
  const before = JSON.stringify([order, lorry])
  const withMore = ({ dispatchJobs: [job], ...sent }: Sent, num: number) => ({
    ...sent,
    dispatchJobs: [{ ...job, dispatchNum: Number(job!.dispatchNum) + num }],
  })
  const refused = [
    [{ ...own, vehicleId: other.vehicleId }, other],
    [{ ...own, driverId: other.driverId }, other],
    [withMore(own, -1), withMore(other, 1)],
    [withMore(other, lorry.machineIds.length)],
  ]
  for (const workOrderList of refused) {
    const sent = { expressOrderId, workOrderList, cancelWorkOrderIdList: [lorry.id] }
    await expect(ask(redispatch, sent)).rejects.toThrow(`${lorry.licensePlate}已到达装车地，不可修改`)
  }

  const { transportWorkOrderId, ...sent } = other
  const workOrderList = [own, { ...sent, vehicleId: own.vehicleId }]
  await ask(redispatch, { expressOrderId, workOrderList, cancelWorkOrderIdList: [broken.id] })
  expect(JSON.stringify([order, lorry])).toBe(before)
  expect(transportsOf(notice.id)).toEqual([lorry, expect.objectContaining({ machineIds, stage: 'PENDING' })])
  expect(broken.stage).toBe('CANCEL')
})

test('no lorry is sent anew once the last machine was inspected on the site, though no driver has clocked in', async () => {
  const { entry, lorry } = pendingEntry()
  await inspectOnSite(entry, entry.machineIds)
  const order = { expressOrderId: lorry.carrierOrderId }
  const { detail, redispatch } = Apis.dispatch.enter
  expect(await askAs(dispatcher)(detail, order)).toMatchObject({ enableRedispatch: false })
  const workOrderList = await lorriesOf(order)
  await expect(askAs(dispatcher)(redispatch, { ...order, workOrderList })).rejects.toThrow('不可修改派车')
})

const [monday, tuesday] = ['2026-01-05 08:00:00', '2026-01-06 08:00:00']

test.each([
  ['the last of them', [monday, tuesday], tuesday, false],
  ['the last of them', [tuesday, monday], tuesday, false],
  ['none while one is still rented', [monday, undefined], undefined, false],
  ['his own, for which the customer has signed', [monday, tuesday], monday, true],
])('who fetches the machines of two lorries has of their ends of rent %s: %j', async (...row) => {
  const [, ends, end, isSigned] = row
  const exit = pending('EXIT_NOTICE')
  const lorries = transportsOf(exit.id)
  for (const [index, { id }] of lorries.entries()) deliveryOf(exit, id).leaseTime = ends[index]
  const [first, second] = lorries as [Transport, Transport]
  if (isSigned) deliveryOf(exit, first.id).confirmation = { type: 1, files: [] }
  const order = { expressOrderId: first.carrierOrderId }
  const [own] = await lorriesOf(order)
  const dispatchJobs = linesOn(exit.machineIds).map(({ spuId, num }) => ({
    deviceCustomerSpuId: spuId,
    dispatchNum: num,
  }))
  const { redispatch } = Apis.dispatch.enter
  const send = (driverId: Key, calledOff: Transport) =>
    askAs(dispatcher)(redispatch, {
      ...order,
      workOrderList: [{ ...own, driverId, dispatchJobs }],
      cancelWorkOrderIdList: [calledOff.id],
    })
  const endNow = () => transportsOf(exit.id).map(({ id }) => deliveryOf(exit, id).leaseTime)
  await send(first.driverId, second)
  expect(endNow()).toEqual([end])
  // A colleague gets a work order of his own.
  await send(second.driverId, first)
  expect([endNow(), first.stage]).toEqual([[end], 'CANCEL'])
})

test("a driver's place is the last one that his phone has reported", async () => {
  const ask = askAs(pendingEntry().driver)
  await ask(Apis.common.lbs.report, { locationInfos: [{ lat: 30.5 }, { lat: 30.6 }] })
  await expect(ask(Apis.common.latestLocation)).resolves.toEqual({ lat: 30.6 })
})
