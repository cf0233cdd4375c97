import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../askAs'
import { accountOf } from '../seed/accounts'
import { notices } from '../seed/notices'
import { startAnew } from '../store'

beforeEach(startAnew)

const manager = accountOf('13800000001')!
const ask = askAs(manager)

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
