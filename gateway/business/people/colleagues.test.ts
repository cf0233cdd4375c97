import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { accountOf, accounts } from '../../records/accounts'
import { hasArrived } from '../../records/arrivals'
import { damages } from '../../records/damages'
import { deliveriesOf } from '../../records/deliveries'
import { machines } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import { carrierOrders, transportsOf } from '../../records/transports'
import { startAnew } from '../../store'
import { vehiclesFor } from '../transport/carriage'
import { damageOrder } from '../repairs/damageOrders'
import { moveInspected } from '../machines/warehouseMoves'

const manager = accountOf('13800000001')!
const carrier = accountOf('13800000006')!
const ask = askAs(manager)

beforeEach(startAnew)

const noticeWhere = (fits: (notice: Notice) => boolean) =>
  notices.all().find((notice) => notice.merchantId === manager.merchantId && fits(notice))!

test('vehicles that a colleague has sent out or called off are not undone by an older list', async () => {
  const order = carrierOrders.all().find((row) => {
    const vehicles = vehiclesFor(row)
    return vehicles.length === 2 && vehicles.every(({ stage }) => stage === 'PENDING')
  })!
  const redispatch = async (change: object, ...numbers: number[]) => {
    const record = await askAs(carrier)(Apis.dispatch.enter.detail, { expressOrderId: order.id })
    const workOrderList = numbers.map((dispatchNum, index) => {
      const { transportWorkOrderId, vehicleInfo, driverInfo, deviceCustomerSellItems } =
        record!.workOrderList![index]!
      const deviceCustomerSpuId = deviceCustomerSellItems![0]!.deviceCustomerSellitemId
      const own = { vehicleId: vehicleInfo?.vehicleId, driverId: driverInfo?.id }
      return { transportWorkOrderId, ...own, dispatchJobs: [{ deviceCustomerSpuId, dispatchNum }] }
    })
    const sent = { expressOrderId: order.id, workOrderList, ...change }
    return () => askAs(carrier)(Apis.dispatch.enter.redispatch, sent)
  }
  const [, second] = vehiclesFor(order)
  const older = await redispatch({}, 2, 2)
  await expect((await redispatch({}, 4))()).rejects.toThrow('派车信息已变更')
  await (
    await redispatch({ cancelWorkOrderIdList: [second!.id] }, 4)
  )()
  await expect(older()).rejects.toThrow('派车信息已变更')
  expect(vehiclesFor(order)).toHaveLength(1)
})

test('an entry whose first vehicle is on the road is not cancelled', async () => {
  const entry = noticeWhere(({ id, stage }) => stage === 'outbound' && transportsOf(id).length > 0)
  machines.update(machines.get(entry.machineIds[0]!), { status: 'depart' })
  const cancel = { noticeTicketId: entry.id, cancelReason: ['PLAN_CHANGED'] }
  await expect(ask(Apis.performance.enter.cancel, cancel)).rejects.toThrow('设备已发车')
  expect(entry.stage).toBe('outbound')
})

test('who signs for all vehicles leaves alone what was signed for before', async () => {
  const entry = noticeWhere((notice) => {
    return notice.kind === 'ENTER_NOTICE' && notice.stage === 'confirm' && deliveriesOf(notice).length > 1
  })
  const [first] = deliveriesOf(entry)
  const sign = (sent: object) =>
    ask(Apis.enter.notice.signConfirmOrder, { noticeTicketId: entry.id, confirmType: 3, ...sent })
  await sign({ deliveryTicketId: first!.id, confirmSubType: 2, remark: '现场已签' })
  await sign({ confirmSubType: 1 })
  expect([entry.stage, first!.confirmation?.remark]).toEqual(['done', '现场已签'])
  const again = { noticeId: entry.id }
  await expect(ask(Apis.enter.notice.conformDeviceEnter, again)).rejects.toThrow('客户已确认')
})

test('a machine is transferred out of a place once', async () => {
  const [from, other] = (await ask(Apis.storageLocation.page, {}))!
  const [lat, lng] = [Number(from!.lat), Number(from!.lng)]
  // Across the road: so near that it could still be standing where it was.
  await ask(Apis.storageLocation.add, { name: '对面空地', type: 1, lat: lat + 0.01, lng })
  const across = (await ask(Apis.storageLocation.page, {}))!.find((place) => place!.name === '对面空地')
  const near = (await ask(Apis.deviceTransfer.devicePage, { lat, lng, size: 1 }))!.records![0]!
  const transfer = (transferInId: unknown) => {
    const sent = { transferOutId: from!.id, transferInId, transferDeviceInstanceIds: [near.id] }
    return ask(Apis.deviceTransfer.add, sent)
  }
  await transfer(across!.id)
  await expect(transfer(other!.id)).rejects.toThrow('已不在调出位置附近')
})

test('two who set the price of one damage do not undo each other', async () => {
  const damage = damages.all().find((row) => row.merchantId === manager.merchantId && !row.billedOn)!
  const opened = damageOrder(damage)
  const price = (amount: number) =>
    ask(Apis.repair.damageOrder.update, { ...opened, bomItems: [], additionItems: [{ amount }] })
  await price(500)
  await price(500) // sent again, as after a lost answer
  await expect(price(80)).rejects.toThrow('定损金额刚被修改')
  expect(damage.amount).toBe(500)
})

test('the customer takes over what has come, and a driver who clocks in too late takes nothing back', async () => {
  const entry = noticeWhere(({ id, kind, stage }) => {
    return kind === 'ENTER_NOTICE' && stage === 'transport' && transportsOf(id).length === 2
  })
  const statuses = () => entry.machineIds.map((id) => machines.get(id).status)
  const inspect = async ({ machineIds }: { machineIds: Notice['machineIds'] }) => {
    for (const deviceInstanceId of machineIds)
      await ask(Apis.inspection.enter.finishCheck, { noticeTicketId: entry.id, deviceInstanceId })
  }
  const sign = async () => {
    const signed = { noticeTicketId: entry.id }
    await ask(Apis.enter.getOrderAuthorizers, signed) // the form opens
    await ask(Apis.enter.notice.signConfirmOrder, { ...signed, confirmType: 3, confirmSubType: 1 })
  }
  const [first, second] = transportsOf(entry.id)
  await inspect(first!)
  await sign()
  expect(entry.stage).toBe('transport')
  await inspect(second!)
  await sign()
  expect(new Set(statuses())).toEqual(new Set(['inService']))

  const late = transportsOf(entry.id).find(({ stage }) => stage === 'ARRIVE_LOAD_LOADED')!
  const clock = { transportWorkOrderId: late.id, clockType: 'UNLOADING_CLOCK', lat: 30.5, lng: 114.4 }
  await askAs(accounts.get(late.driverId))(Apis.delivery.enter.driverClock, clock)
  expect(new Set(statuses())).toEqual(new Set(['inService']))
})

test('an excavator that stays on its site is not taken into the warehouse', async () => {
  const excavator = accountOf('13800000007')!
  const exit = notices.all().find(({ merchantId, kind, stage, machineIds }) => {
    const isOpen = kind === 'EXIT_NOTICE' && stage === 'dispatch'
    return isOpen && merchantId === excavator.merchantId && machineIds.length > 1
  })!
  const [staying, returning] = exit.machineIds
  notices.update(exit, { leavingIds: [returning!], stage: 'transport' })
  const call = new Call('dev', new Request('http://127.0.0.1/'), {}, [], excavator)
  moveInspected(call, 'warehousing', exit.id, staying!)
  expect(hasArrived(exit.id, staying!)).toBe(false)
})
