import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { accounts } from '../../records/accounts'
import { machines } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { transports, transportsOf } from '../../records/transports'
import { startAnew, type Key } from '../../store'
import { reserve } from './dispatching'
import { inspect } from './inspecting'
import { awaitsMachines, returningOf, sendOut } from '../machines/warehouseMoves'

const account = accounts.all().find(({ merchantId }) => merchantId === EXCAVATOR_MERCHANT)!

const ask = askAs(account)

beforeEach(startAnew)

/** How many of the merchant's machines are on a site, and how many on their way. */
async function whereabouts() {
  const { underLease, inTransit } = (await ask(Apis.device.count))!
  return [underLease?.count ?? 0, inTransit?.count ?? 0] as const
}

/** An exit whose inspected machines are all sent the same way. */
async function sendAll(way: object) {
  const notice = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'EXIT_NOTICE' && stage === 'dispatch'
  })!
  notices.update(notice, { logisticsMethod: 2 })
  for (const deviceInstanceId of notice.machineIds) {
    await ask(Apis.inspection.exit.finishCheck, { noticeTicketId: notice.id, deviceInstanceId, files: [] })
  }
  const before = await whereabouts()
  const { exitDispatchDevices } = (await ask(Apis.excavator.exit.dispatchPre, { noticeId: notice.id }))!
  await ask(Apis.excavator.exit.submitDispatch, {
    noticeId: notice.id,
    exitDispatchDevices: exitDispatchDevices!.map((row) => ({ ...row, ...way })),
  })
  return { notice, before }
}

test('an excavator that stays on its site can be rented again there, and no warehouse waits for it', async () => {
  const { notice, before } = await sendAll({ destinationType: 'STAY_IN_PROJECT' })
  expect(returningOf(notice)).toEqual([])
  expect(awaitsMachines(notice)).toBe(false)
  const { id: noticeTicketId, machineIds: deviceInstanceIds } = notice
  await ask(Apis.performance.enter.launchConfirm, { noticeTicketId, deviceInstanceIds })
  await ask(Apis.excavator.exit.uploadSignedFile, { noticeId: noticeTicketId, files: [{ url: 'a.pdf' }] })
  expect(await whereabouts()).toEqual(before)
  const expectOffered = async () => {
    const offered = (await ask(Apis.excavator.enter.getAvaitableDevices, { size: 500 }))!.records!
    for (const id of notice.machineIds) {
      const { status, place } = machines.get(id)
      expect(status).toBe('leaveUnused')
      // Only what stands in a yard is found by the yard's name.
      const { fullAddress, locationName } = offered.find(({ deviceInstanceId }) => deviceInstanceId === id)!
      expect([fullAddress, locationName]).toEqual([place.fullAddress, undefined])
    }
  }
  await expectOffered()

  const entry = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'ENTER_NOTICE' && stage === 'dispatch'
  })!
  notices.update(entry, { lines: notice.lines })
  reserve(
    entry,
    notice.machineIds.map((id) => machines.get(id)),
  )
  const cancel = { noticeTicketId: entry.id, cancelReason: ['PLAN_CHANGED'] }
  await ask(Apis.excavator.enter.cancelEnter, cancel)
  await expectOffered()
})

test('a machine has run for its project since it came, and not for all its life', async () => {
  const orderIds = orders.seenBy(account).flatMap(({ id, status }) => (status === 'COMPLETED_SIGN' ? id : []))
  const replies = await Promise.all(
    orderIds.map((customerOrderId) => ask(Apis.excavator.order.exitApply, { customerOrderId })),
  )
  const rows = replies.flatMap((reply) => reply?.devices ?? [])
  expect(rows.length).toBeGreaterThan(0)
  for (const { rentDays, runningTime } of rows) {
    // Today is paid for, but not yet written down.
    const days = Math.max(Number(rentDays) - 1, 0)
    expect(Number(runningTime)).toBeGreaterThanOrEqual(days * 6)
    expect(Number(runningTime)).toBeLessThanOrEqual(days * 9)
  }
})

test('an excavator is on its site until it is sent elsewhere, and then found at the typed address', async () => {
  const targetLocation = {
    addressTitle: '阳逻港三期',
    fullAddress: '武汉市新洲区阳逻港三期',
    lat: 30.69,
    lng: 114.57,
  }
  const { notice, before } = await sendAll({ destinationType: 'OTHER', targetLocation })
  for (const id of notice.machineIds) expect(machines.get(id).place).toMatchObject(targetLocation)
  const count = notice.machineIds.length
  expect(await whereabouts()).toEqual([before[0] - count, before[1] + count])
})

test.each([
  ['before', true],
  ['after', false],
])('machines are taken in %s their customer has confirmed their exit', async (_, isFirst) => {
  const { notice } = await sendAll({ destinationType: 'WAREHOUSE' })
  const [noticeId, caller] = [notice.id, new Call('dev', new Request('http://127.0.0.1/'), {}, [], account)]
  const offered = async () => (await ask(Apis.excavator.exit.detail, { noticeId }))!.buttons
  const confirm = async () => {
    const asked = { noticeTicketId: noticeId, deviceInstanceIds: notice.machineIds }
    await ask(Apis.performance.enter.launchConfirm, asked)
    await ask(Apis.excavator.exit.uploadSignedFile, { noticeId, files: [{ url: 'a.pdf' }] })
  }
  if (!isFirst) await confirm()
  expect(await offered()).toContain('DEVICE_ENTER_WAREHOUSE')
  for (const id of notice.machineIds) {
    const step = { kind: 'warehousing', noticeId, machine: machines.get(id) } as const
    inspect(caller, step, { faults: [], remark: '', photos: [], fees: [] })
  }
  if (isFirst) await confirm()
  expect(await offered()).toEqual(['VIEW_ENTER_WAREHOUSE_DEVICE'])
  expect(awaitsMachines(notice)).toBe(false)
})

test('a machine that nobody has looked over in the yard does not count as in order once it is gone', async () => {
  const entry = notices.all().find(({ merchantId, kind, stage }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'ENTER_NOTICE' && stage === 'outbound'
  })!
  sendOut(entry, entry.machineIds)
  const { ticketRequireDeviceObj } = (await ask(Apis.excavator.enter.outDevice, { enterNoticeId: entry.id }))!
  expect(entry.stage).not.toBe('outbound')
  expect(ticketRequireDeviceObj).toMatchObject(entry.machineIds.map(() => ({ hasChecked: false })))

  notices.update(entry, { stage: 'confirm' })
  const { noticeTicketDeviceInfoList } = (await ask(Apis.excavator.enter.detail, { noticeId: entry.id }))!
  const unchecked = entry.machineIds.map(() => ({ deviceFmsInfo: { hasChecked: false } }))
  expect(noticeTicketDeviceInfoList).toMatchObject(unchecked)
})

test("a carrier's lorry is named as soon as it was sent, and the merchant's own until then", async () => {
  const entry = notices.all().find(({ merchantId, kind, id }) => {
    return merchantId === EXCAVATOR_MERCHANT && kind === 'ENTER_NOTICE' && transportsOf(id).length > 0
  })!
  const own = { plate: '鄂A12345', driver: '张三', phone: '13900000001' }
  notices.update(entry, { ownVehicles: Object.fromEntries(entry.machineIds.map((id) => [id, own])) })
  const plates = async () => {
    const out = (await ask(Apis.excavator.enter.outDevice, { enterNoticeId: entry.id }))!
    return new Set(out.ticketRequireDeviceObj!.map((row) => row!.logisticsCarNo))
  }
  const lorries = transportsOf(entry.id)
  expect(await plates()).toEqual(new Set(lorries.map(({ licensePlate }) => licensePlate)))
  for (const lorry of lorries) transports.update(lorry, { stage: 'CANCEL' })
  expect(await plates()).toEqual(new Set([own.plate]))
})

test('the lists name excavators as their notices do', async () => {
  const { enter, exit } = Apis.excavator
  const size = 100
  const named = [
    ...listOf((await ask(enter.list, { size }))?.records).map(
      (row) => [row.noticeId, row.enterDeviceList] as const,
    ),
    ...listOf((await ask(exit.list, { size }))?.records).map(
      (row) => [row.noticeId, row.skuDevices] as const,
    ),
  ]
  expect(named.length).toBeGreaterThan(10)
  for (const [noticeId, models] of named) {
    const { kind } = notices.get(noticeId as Key)
    const entry = kind === 'ENTER_NOTICE' ? await ask(enter.detail, { noticeId }) : undefined
    const machinesIn = listOf(entry?.noticeTicketDeviceInfoList)
    const shown =
      kind === 'EXIT_NOTICE'
        ? listOf((await ask(exit.detail, { noticeId }))?.devices)
        : machinesIn.length
          ? machinesIn
          : listOf(entry?.enterDeviceList)
    expect(new Set(listOf(models).map(({ skuName }) => skuName))).toEqual(
      new Set(shown.map(({ skuName }) => skuName)),
    )
  }
})
