import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { accountOf } from '../../records/accounts'
import { deliveryOf } from '../../records/deliveries'
import { machines, spuOf, type MachineStatus } from '../../records/machines'
import { notices, type Notice, type NoticeKind } from '../../records/notices'
import { openTicketOf } from '../../records/readyTickets'
import { carrierOrdersOf, transportsOf, type CarrierOrder, type Transport } from '../../records/transports'
import { vehicles } from '../../records/vehicles'
import { warehouses } from '../../records/warehouses'
import { startAnew, type Key } from '../../store'
import { today } from '../../time'
import { linesOn } from './carriage'
import { confirmationRows } from '../notices/confirmationPaper'
import { toConfirm } from '../notices/confirmNotice'
import { inspect } from '../notices/inspecting'
import { momentOf } from '../notices/noticeDays'
import { swapMachines } from '../notices/swapMachine'
import { sendOut } from '../machines/warehouseMoves'
import { yardsOn } from './stops'
import { keepAt, yardOf } from '../machines/yards'

const manager = accountOf('13800000001')!
const carrier = accountOf('13800000006')!
const driver = accountOf('13800000005')!
const [store, dispatcher] = [askAs(manager), askAs(carrier)]
const yards = warehouses.all().filter(({ merchantId }) => merchantId === manager.merchantId)

const caller = new Call('dev', new Request('http://127.0.0.1/'), {}, [], manager)

beforeEach(startAnew)

/** A notice that no carrier knows yet, the first of its machines in another warehouse than the rest. */
function noticeOfTwoYards(kind: NoticeKind) {
  const notice = notices.all().find((row) => {
    const isOwn = row.merchantId === manager.merchantId && row.kind === kind
    const isPlanned = row.stage === (kind === 'ENTER_NOTICE' ? 'outbound' : 'dispatch')
    return isOwn && isPlanned && row.machineIds.length > 2 && !carrierOrdersOf(row.id).length
  })!
  notices.update(notice, { stage: 'outbound' })
  for (const [index, id] of notice.machineIds.entries()) keepAt(machines.get(id), yards[index ? 0 : 1]!)
  return notice
}

/** What the form sends, with the freight that it was told. */
async function handOver({ id: noticeTicketId }: Notice) {
  const { expressOrderSubmitPageRender, freightEstimate, expressOrderSubmit } = Apis.transport
  const draft = (await store(expressOrderSubmitPageRender, { noticeTicketId }))!
  const logisticsMerchantId = draft.logisticsMerchants![0]!.id
  const devices = draft.deviceCustomerSellItemList
  const { freight } = (await store(freightEstimate, { logisticsMerchantId, devices }))!
  await store(expressOrderSubmit, {
    noticeTicketId,
    logisticsCompanyId: logisticsMerchantId,
    freight,
    estimatePickTime: draft.loadingInfo!.loadingTime,
    estimateArriveTime: draft.unloadingInfo!.unloadingTime,
  })
  return Number(freight)
}

const recordOf = async ({ id }: CarrierOrder) =>
  (await dispatcher(Apis.dispatch.enter.detail, { expressOrderId: id }))!

async function sendVehicle(order: CarrierOrder) {
  const dispatchJobs = linesOn(order.machineIds).map(({ spuId, num }) => ({
    deviceCustomerSpuId: spuId,
    dispatchNum: num,
  }))
  const vehicle = { vehicleId: vehicles.all()[0]!.id, driverId: driver.id, dispatchJobs }
  await dispatcher(Apis.dispatch.enter.dispatch, { expressOrderId: order.id, workOrderList: [vehicle] })
}

test.each<[NoticeKind, 'loadingInfo' | 'unloadingInfo', 'loadingAddress' | 'unloadingAddress']>([
  ['ENTER_NOTICE', 'loadingInfo', 'loadingAddress'],
  ['EXIT_NOTICE', 'unloadingInfo', 'unloadingAddress'],
])('%s: each warehouse gets its own carrier order, with its place and its share', async (kind, ...path) => {
  const notice = noticeOfTwoYards(kind)
  const freight = await handOver(notice)
  const orders = carrierOrdersOf(notice.id)
  const records = await Promise.all(orders.map(recordOf))
  const placeOf = (record: object) =>
    [...path, 'addressTitle'].reduce<unknown>((held, name) => (held as Record<string, unknown>)[name], record)
  expect(new Set(records.map(placeOf))).toEqual(new Set(yards.map(({ name }) => name)))
  expect(records.reduce((sum, { settleFreight }) => sum + Number(settleFreight), 0)).toBe(freight)

  const { detail, exitDetail } = Apis.enter.notice
  for (const order of orders) {
    await sendVehicle(order)
    // The store reads of all its machines, also while some still wait for their lorry.
    const shown = await store(kind === 'ENTER_NOTICE' ? detail : exitDetail, { noticeId: notice.id })
    const loads = listOf(shown?.transportWorkOrderList).flatMap((row) => listOf(row.transportDeviceList))
    const shownIds = loads.flatMap(({ deviceInstanceList }) => listOf(deviceInstanceList))
    expect(shownIds.map(({ deviceInstanceId }) => deviceInstanceId).sort()).toEqual(notice.machineIds)
  }
  for (const { carrierOrderId, machineIds } of transportsOf(notice.id)) {
    const order = orders.find(({ id }) => id === carrierOrderId)!
    expect(machineIds).toEqual(order.machineIds)
    expect(new Set(machineIds.map((id) => yardOf(machines.get(id)).name))).toEqual(new Set([yardsOn(order)]))
  }
})

/** What the keeper had looked over, as his phone sends it. */
function pickedBy(notice: Notice, ids: Key[], ...faults: string[]) {
  return ids.map((id) => {
    const step = { kind: 'outbound', noticeId: notice.id, machine: machines.get(id) } as const
    const { id: checkRecordId } = inspect(caller, step, { faults, remark: '', photos: [], fees: [] })
    return { spuId: spuOf(id), deviceInstanceInfos: [{ deviceInstanceId: id, checkRecordId }] }
  })
}

/** A free machine like another one. */
const otherLike = (id: Key) =>
  machines.all().find((machine) => {
    const isFree = machine.merchantId === manager.merchantId && machine.status === 'leaveUnused'
    return isFree && !machine.isLent && spuOf(machine.id) === spuOf(id)
  })!

test.each([
  ['from the same yard is brought by the lorry that comes there', 0, ''],
  ['from the other yard is refused, by the name of the yard where the lorry comes', 1, yards[0]!.name],
])('once a carrier was asked, a machine %s', async (_, yard, refusal) => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  await handOver(entry)
  for (const order of carrierOrdersOf(entry.id)) await sendVehicle(order)
  const [first, gone, ...rest] = entry.machineIds
  const come = otherLike(gone!)
  keepAt(come, yards[yard]!)
  const deviceInfos = pickedBy(entry, [first!, come.id, ...rest])
  const complete = store(Apis.order.stock.completeOutWarehouse, { noticeTicketId: entry.id, deviceInfos })
  const carried = () => transportsOf(entry.id).flatMap(({ machineIds }) => machineIds)
  if (refusal) {
    await expect(complete).rejects.toThrow(refusal)
    expect([entry.stage, carried()]).toEqual(['outbound', expect.arrayContaining([gone])])
    return
  }
  await complete
  expect(carried()).toEqual(expect.arrayContaining([come.id]))
  expect([machines.get(gone!).status, come.status]).toEqual(['leaveUnused', 'readyDepart'])
})

test.each<[MachineStatus, string]>([
  ['downShelvesCount', '已下架'],
  ['inReady', '正在整备'],
  ['depart', '已不在仓库'],
])('a picked machine that is %s by now is refused with that reason', async (status, reason) => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  const [gone, ...rest] = entry.machineIds
  const come = otherLike(gone!)
  const deviceInfos = pickedBy(entry, [come.id, ...rest])
  machines.update(come, { status })
  const complete = store(Apis.order.stock.completeOutWarehouse, { noticeTicketId: entry.id, deviceInfos })
  await expect(complete).rejects.toThrow(`${come.selfNo}${reason}`)
})

test('the customer signs for the first lorry, and the notice stays open for the other', async () => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  await handOver(entry)
  sendOut(entry, entry.machineIds)
  const [first, second] = carrierOrdersOf(entry.id)
  const deliver = async (order: CarrierOrder) => {
    await sendVehicle(order)
    const lorry = transportsOf(entry.id).find(({ carrierOrderId }) => carrierOrderId === order.id)!
    const { id: transportWorkOrderId, machineIds } = lorry
    const clock = (clockType: string) =>
      askAs(driver)(Apis.delivery.enter.driverClock, { transportWorkOrderId, clockType, lat: 30, lng: 114 })
    await clock('LOADING_CLOCK')
    const deviceInstances = machineIds.map((deviceInstanceId) => ({ deviceInstanceId }))
    const load = { transportWorkOrderId, photoUrls: ['lorry.png'], deviceInstances }
    await askAs(driver)(Apis.delivery.enter.launch, load)
    await clock('UNLOADING_CLOCK')
    for (const deviceInstanceId of machineIds)
      await store(Apis.inspection.enter.finishCheck, { noticeTicketId: entry.id, deviceInstanceId })
    // He reads of what has come, and since when he pays for it.
    const paper = confirmationRows(entry, toConfirm(entry)).join()
    expect(entry.machineIds.filter((id) => paper.includes(machines.get(id).selfNo))).toEqual(machineIds)
    expect(paper).toContain(today())
    await store(Apis.enter.getOrderAuthorizers, { noticeTicketId: entry.id }) // the form opens
    const sign = { noticeTicketId: entry.id, confirmType: 3, confirmSubType: 1 }
    await store(Apis.enter.notice.signConfirmOrder, sign)
    return machineIds.map((id) => machines.get(id).status)
  }
  await deliver(first!)
  expect(entry.stage).toBe('transport')
  expect(new Set(await deliver(second!))).toEqual(new Set(['inService']))
  expect(entry.stage).toBe('done')
})

test.each([
  ['nothing more to do with', false],
  ['on its list what it had looked over of', true],
])('a warehouse that is not done yet has %s what a driver has fetched', async (_, isLookedOver) => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  await handOver(entry)
  const [order] = carrierOrdersOf(entry.id)
  await sendVehicle(order!)
  const [lorry] = transportsOf(entry.id)
  const { id: transportWorkOrderId, machineIds } = lorry!
  const early = isLookedOver ? pickedBy(entry, machineIds, '外观') : []
  const sent = { transportWorkOrderId, photoUrls: ['lorry.png'] }
  const clock = { ...sent, clockType: 'LOADING_CLOCK', lat: 30, lng: 114 }
  await askAs(driver)(Apis.delivery.enter.driverClock, clock)
  const deviceInstances = machineIds.map((deviceInstanceId) => ({ deviceInstanceId }))
  await askAs(driver)(Apis.delivery.enter.launch, { ...sent, deviceInstances })
  expect(entry.stage).toBe('outbound')
  // Nobody is to mend in the yard what has left it.
  expect(machineIds.map((id) => openTicketOf(machines.get(id)))).toEqual(machineIds.map(() => undefined))
  const left = await store(Apis.enter.notice.getNoticeDeviceRequirements, { noticeTicketId: entry.id })
  const count = listOf(left).reduce((sum, line) => sum + Number(line.count), 0)
  expect(count).toBe(entry.machineIds.length - (isLookedOver ? 0 : machineIds.length))
  const rest = pickedBy(
    entry,
    entry.machineIds.filter((id) => !machineIds.includes(id)),
  )
  const deviceInfos = [...early, ...rest]
  await store(Apis.order.stock.completeOutWarehouse, { noticeTicketId: entry.id, deviceInfos })
  expect(entry.stage).toBe('transport')
})

test('of machines that are alike on a site, a driver takes which he likes, each to where his lorry goes', async () => {
  const exit = noticeOfTwoYards('EXIT_NOTICE')
  await handOver(exit)
  for (const order of carrierOrdersOf(exit.id)) await sendVehicle(order)
  const lorries = transportsOf(exit.id)
  const [one, other] = lorries.map(({ machineIds }) => machineIds[0]!)
  expect(spuOf(one!)).toBe(spuOf(other!))
  const [first, second] = [one!, other!].map((id) => yardOf(machines.get(id)))
  // Both lorries are his, so he first gives one to a colleague.
  const colleague = accountOf('13800000052')!
  lorries[1]!.driverId = colleague.id
  const found = { noticeTicketId: exit.id, deviceInstanceId: other, files: [] }
  await askAs(driver)(Apis.inspection.exit.finishCheck, found)
  expect([lorries[0]!.machineIds, lorries[1]!.machineIds].map((ids) => ids[0])).toEqual([other, one])
  expect([other!, one!].map((id) => yardOf(machines.get(id)))).toEqual([first, second])
})

/** What a driver has scanned, and taken off again, may go with him, with a colleague, or not at all. */
test.each<[string, (lorry: Transport, other: Transport) => Promise<Key[]>]>([
  [
    'another one that was meant for a colleague',
    async ({ machineIds }, other) => [...machineIds.slice(1), other.machineIds[0]!],
  ],
  [
    'one by which the keeper has replaced it',
    async ({ machineIds, noticeId }) => {
      const come = otherLike(machineIds[0]!)
      keepAt(come, yardOf(machines.get(machineIds[0]!)))
      const rest = machineIds.slice(1)
      const entry = notices.get(noticeId)
      const kept = entry.machineIds.filter((id) => id !== machineIds[0])
      const deviceInfos = pickedBy(entry, [come.id, ...kept])
      await store(Apis.order.stock.completeOutWarehouse, { noticeTicketId: noticeId, deviceInfos })
      return [come.id, ...rest]
    },
  ],
])('a driver who takes a scanned machine off again loads %s', async (_, choose) => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  for (const id of entry.machineIds) keepAt(machines.get(id), yards[0]!)
  await handOver(entry)
  const [order] = carrierOrdersOf(entry.id)
  const spuId = spuOf(order!.machineIds[0]!)
  const loads = [1, order!.machineIds.length - 1]
  const workOrderList = loads.map((dispatchNum, index) => ({
    vehicleId: vehicles.all()[index]!.id,
    driverId: driver.id,
    dispatchJobs: [{ deviceCustomerSpuId: spuId, dispatchNum }],
  }))
  await dispatcher(Apis.dispatch.enter.dispatch, { expressOrderId: order!.id, workOrderList })
  const [lorry, other] = transportsOf(entry.id) as [Transport, Transport]
  const { driverClock, loadVerify, launch } = Apis.delivery.enter
  const mine = askAs(driver)
  const sent = { transportWorkOrderId: lorry.id, clockType: 'LOADING_CLOCK', lat: 30, lng: 114 }
  await mine(driverClock, sent)
  for (const deviceInstanceId of lorry.machineIds) await mine(loadVerify, { ...sent, deviceInstanceId })
  const loaded = await choose(lorry, other)
  for (const deviceInstanceId of loaded) await mine(loadVerify, { ...sent, deviceInstanceId })
  const { driverTransportWorkOrderDeviceList: slots } = (await mine(Apis.delivery.enter.detail, sent))!
  const offered = listOf(slots).flatMap((line) => listOf(line.serviceOrderDevice))
  expect(offered.map(({ deviceInstanceId }) => deviceInstanceId)).toEqual(expect.arrayContaining(loaded))
  const deviceInstances = loaded.map((deviceInstanceId) => ({ deviceInstanceId }))
  await mine(launch, { ...sent, photoUrls: ['lorry.png'], deviceInstances })
  expect(lorry.machineIds.toSorted()).toEqual(loaded.toSorted())
  const carried = transportsOf(entry.id).flatMap(({ machineIds }) => machineIds)
  expect(carried.toSorted()).toEqual(entry.machineIds.toSorted())
})

test('a driver reads which of the machines that he has scanned the yard has replaced since', async () => {
  const entry = noticeOfTwoYards('ENTER_NOTICE')
  await handOver(entry)
  const order = carrierOrdersOf(entry.id).find(({ machineIds }) => machineIds.length > 1)!
  await sendVehicle(order)
  const { id: transportWorkOrderId, machineIds: scanned } = transportsOf(entry.id)[0]!
  const { driverClock, loadVerify, launch } = Apis.delivery.enter
  const mine = askAs(driver)
  const here = { transportWorkOrderId, clockType: 'LOADING_CLOCK', lat: 30, lng: 114 }
  await mine(driverClock, here)
  for (const deviceInstanceId of scanned) await mine(loadVerify, { transportWorkOrderId, deviceInstanceId })
  const leaveWith = (...ids: string[]) => {
    const deviceInstances = ids.map((deviceInstanceId) => ({ deviceInstanceId, deviceNumber: 'JC' }))
    return mine(launch, { transportWorkOrderId, photoUrls: ['lorry.png'], deviceInstances })
  }
  const gone = machines.get(scanned[0]!)
  const come = otherLike(gone.id)
  keepAt(come, yardOf(gone))
  swapMachines(entry, [[gone.id, come.id]])
  await expect(leaveWith(...scanned)).rejects.toThrow(`${gone.selfNo}不在装车清单中，请卸下`)
  const rest = scanned.slice(1)
  await expect(leaveWith('unknown', ...rest)).rejects.toThrow('装车设备与装车清单不符，请重新扫码')
  await leaveWith(come.id, ...rest)
})

test('a driver takes the machine that the customer gives him, though another was planned', async () => {
  const exit = noticeOfTwoYards('EXIT_NOTICE')
  await handOver(exit)
  for (const order of carrierOrdersOf(exit.id)) await sendVehicle(order)
  const [planned] = exit.machineIds
  const given = otherLike(planned!)
  machines.update(given, { status: 'inService', orderId: exit.orderId })
  const found = { noticeTicketId: exit.id, deviceInstanceId: given.id, files: [] }
  await askAs(driver)(Apis.inspection.exit.finishCheck, found)
  const carried = transportsOf(exit.id).flatMap(({ machineIds }) => machineIds)
  expect([carried.includes(given.id), machines.get(planned!).status]).toEqual([true, 'inService'])
})

test('the rent of machines that were inspected before a lorry is sent for them has ended then', async () => {
  const exit = noticeOfTwoYards('EXIT_NOTICE')
  await handOver(exit)
  for (const deviceInstanceId of exit.machineIds)
    await store(Apis.inspection.exit.finishCheck, { noticeTicketId: exit.id, deviceInstanceId, files: [] })
  const end = '2026-01-05 08:00:00'
  deliveryOf(exit).leaseTime = end
  for (const order of carrierOrdersOf(exit.id)) await sendVehicle(order)
  expect(exit.machineIds.map((id) => momentOf(exit, id))).toEqual(exit.machineIds.map(() => end))
})
