import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { accountOf } from '../../records/accounts'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { startAnew } from '../../store'
import { linesOf, type AgreedLine } from '../orders/agreement'
import { stillToCome } from './launches'
import { sendOut } from '../machines/warehouseMoves'

beforeEach(startAnew)

const manager = accountOf('13800000001')!
const ask = askAs(manager)

/** Takes the machines for an entry that the form proposes. */
async function chooseMachines(noticeTicketId: string) {
  const plan = await ask(Apis.distribution.acn.info, { id: noticeTicketId })
  const dispatchLocations = listOf(plan?.dispatchLocations).map(({ existLocation, dispatchDevices }) => ({
    locationId: existLocation?.locationId,
    dispatchDevices: listOf(dispatchDevices).map(({ customerSellItemId, lockDeviceSkuInventors }) => ({
      customerSellItemId,
      deviceSkuInventors: listOf(lockDeviceSkuInventors).map(({ totalLockQuantity: count, ...model }) => ({
        ...model,
        count,
      })),
    })),
  }))
  await ask(Apis.distribution.acn.submit, { noticeTicketId, dispatchLocations })
}

const entryTasks = async () => {
  const feed = await ask(Apis.message.list, { page: 1, size: 100 })
  return listOf(feed?.records).flatMap(({ title, buttons }) =>
    title === '进场通知待处理' ? listOf(buttons) : [],
  )
}

test('a task leads to where machines are chosen, and leaves the feed once they are', async () => {
  const before = await entryTasks()
  const [task] = before
  expect(task?.pageName).toBe('/distribution/form')
  const noticeTicketId = String(task?.params?.noticeId)
  await chooseMachines(noticeTicketId)
  const after = await entryTasks()
  expect(after.map(({ params }) => params?.noticeId)).not.toContain(noticeTicketId)
  expect(after.length).toBeLessThan(before.length)
})

test('machines that stand on the site count before their customer has signed for them', async () => {
  const waiting = notices.all().filter(({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'confirm')
  const { orderId } = waiting.find(({ merchantId }) => merchantId === manager.merchantId)!
  const arrived = waiting.filter((entry) => entry.orderId === orderId).flatMap(({ machineIds }) => machineIds)
  const { orderDeviceStatistics } = (await ask(Apis.leagueOrder.detail, { orderId }))!
  expect(orderDeviceStatistics).toMatchObject({ rentingDeviceNum: 0, enterDeviceNum: arrived.length })
})

/** A signed order of which nothing has come yet, and what an entry for it sends. */
async function awaitingOrder() {
  const order = orders.all().find((row) => {
    const isOwn = row.merchantId === manager.merchantId && row.status === 'COMPLETED_SIGN'
    return isOwn && linesOf(row).every((line) => stillToCome(row, line) === line.num)
  })!
  const apply = () => ask(Apis.performance.enter.apply, { customerOrderId: order.id })
  const { devices } = (await apply())!
  const enter = (num: number) =>
    ask(Apis.performance.enter.create, {
      customerOrderId: order.id,
      deviceList: [{ ...devices![0], num, leasingDays: 12.5 }],
      preEntryTime: '2099-01-01 08:00:00',
      logisticsMethods: 1,
      firstContactsName: '李静',
      firstContactsPhone: `1370000999${num}`,
    })
  return { order, apply, enter, most: order.lines[0]!.num }
}

test('an entry keeps its days, and nobody is asked twice for its machines', async () => {
  const { enter, most } = await awaitingOrder()
  const id = await enter(most)
  const entry = notices.all().find((notice) => notice.id === id)!
  const { enterDeviceList } = (await ask(Apis.enter.notice.detail, { noticeId: id }))!
  expect(enterDeviceList![0]).toMatchObject({ count: most, tags: ['租期12.5天'] })

  const keeper = askAs(accountOf('13800000003')!)
  const told = async () =>
    listOf((await keeper(Apis.message.list, { page: 1, size: 100 }))?.records).filter(
      ({ title, buttons }) => title === '设备待出库' && buttons?.[0]?.params?.noticeId === id,
    ).length
  await chooseMachines(entry.id)
  expect(await told()).toBe(1)
  sendOut(entry, entry.machineIds.toReversed())
  expect(await told()).toBe(0)
})

test('no more machines come than were ordered, but others for those that leave to be replaced', async () => {
  const { order, apply, enter, most } = await awaitingOrder()
  await expect(enter(most + 1)).rejects.toThrow(`最多还可进场${most}台`)
  await enter(1)
  expect((await apply())?.devices?.[0]?.num).toBe(most - 1)
  await expect(enter(most)).rejects.toThrow(`最多还可进场${most - 1}台`)
  if (most > 1) await enter(most - 1)
  await expect(apply()).rejects.toThrow('已全部发起进场')

  const exit = notices.all().find(({ kind }) => kind === 'EXIT_NOTICE')!
  const [{ id: lineId, spuId }] = linesOf(order) as [AgreedLine]
  const lines = [{ lineId, spuId, num: 1 }]
  notices.add({ ...exit, id: undefined, orderId: order.id, stage: 'dispatch', lines })
  await expect(apply()).rejects.toThrow('已全部发起进场')
  notices.update(notices.all().at(-1)!, { isExchange: true })
  expect((await apply())?.devices?.[0]?.num).toBe(1)
})

test('several signed orders of each merchant wait for all their machines, with nothing in the way', async () => {
  const waiting = orders.all().filter((order) => {
    const isUntouched = linesOf(order).every((line) => stillToCome(order, line) === line.num)
    return order.status === 'COMPLETED_SIGN' && isUntouched
  })
  const own = waiting.filter(({ merchantId }) => merchantId === manager.merchantId)
  expect(Math.min(own.length, waiting.length - own.length)).toBeGreaterThanOrEqual(3)
  for (const { id } of own) {
    const { devices: deviceList, expReminder } = (await ask(Apis.performance.enter.apply, {
      customerOrderId: id,
    }))!
    const stock = await ask(Apis.performance.enter.createValid, { customerOrderId: id, deviceList })
    const prepayment = await ask(Apis.leagueOrder.checkEnterPrepay, { orderId: id })
    expect([expReminder, stock?.result, prepayment?.verifyResult]).toEqual([false, true, false])
  }
})
