import { Apis } from '@/services/apis'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { accountOf } from '../../records/accounts'
import { machines, spuOf, type Machine } from '../../records/machines'
import { notices, type Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import { openTicketOf } from '../../records/readyTickets'
import { transports, transportsOf } from '../../records/transports'
import { startAnew } from '../../store'
import { inDays } from '../../time'
import { sendOut } from '../machines/warehouseMoves'
import { inspect } from './inspecting'
import { isInspected, noticeButtons } from './noticeRecord'

const manager = accountOf('13800000001')!

const ask = askAs(manager)
const caller = new Call('dev', new Request('http://127.0.0.1/'), {}, [], manager)

beforeEach(startAnew)

const noticeWhere = (fits: (notice: Notice) => boolean) =>
  notices.all().find((notice) => notice.merchantId === manager.merchantId && fits(notice))!

/** An entry that the warehouse has done with; it let the first machine go with a fault. */
const entryOut = (isCarried: boolean) => {
  const entry = noticeWhere(({ id, kind, stage, logisticsMethod }) => {
    const isOpen = kind === 'ENTER_NOTICE' && stage === 'outbound'
    return isOpen && (isCarried ? transportsOf(id).length > 1 : logisticsMethod !== 1)
  })
  const step = { kind: 'outbound', noticeId: entry.id, machine: machines.get(entry.machineIds[0]!) } as const
  inspect(caller, step, { faults: ['外观'], remark: '', photos: [], fees: [] })
  sendOut(entry, entry.machineIds)
  return entry
}

test.each<[string, boolean, Machine['status'], string]>([
  ['whose lorries have yet to come', true, 'readyDepart', ''],
  ['of which the first machine is on the road', true, 'depart', '设备已发车，请先联系承运商，不可'],
  ['that no carrier brings', false, 'depart', '设备已发车，不可'],
])('an entry %s is put off and cancelled only while its machines stand in the yard', async (...row) => {
  const [, isCarried, status, refusal] = row
  const entry = entryOut(isCarried)
  const moved = entry.machineIds.map((id) => machines.get(id))
  machines.update(moved[0]!, { status })
  const { time } = entry
  const [noticeTicketId, enterSiteTime] = [entry.id, inDays(5, 14)]
  const { operatePreCheck, modify, cancel } = Apis.performance.enter
  expect(noticeButtons(entry).includes('CANCEL')).toBe(!refusal)
  const acts = [
    ['MODIFY_TIME', () => ask(modify, { noticeTicketId, enterSiteTime, command: '1' })],
    ['CANCEL', () => ask(cancel, { noticeTicketId, cancelReason: ['PLAN_CHANGED'] })],
  ] as const
  for (const [operateType, act] of acts) {
    const check = await ask(operatePreCheck, { noticeTicketId, operateType })
    expect(check).toMatchObject({ operable: !refusal })
    if (refusal) await expect(act()).rejects.toThrow(refusal)
    else await act()
  }
  expect([entry.stage, entry.time]).toEqual(refusal ? ['transport', time] : ['cancelled', enterSiteTime])
  if (refusal) return
  const [faulty, ...rest] = moved.map((one) => one.status)
  expect([faulty, new Set(rest)]).toEqual(['inReady', new Set(['leaveUnused'])])
})

test('a machine that is looked over on its site before its driver tells that he has left is made ready no more', () => {
  const { id: noticeId, orderId, machineIds } = entryOut(true)
  const machine = machines.get(machineIds[0]!)
  expect(openTicketOf(machine)).toBeDefined()
  inspect(caller, { kind: 'enter', noticeId, machine }, { faults: [], remark: '', photos: [], fees: [] })
  expect(openTicketOf(machine)).toBeUndefined()
  expect(machine.projectId).toBe(orders.get(orderId).projectId)
})

test('an exit goes on when the machines that nobody has inspected stay on the site', async () => {
  const exit = noticeWhere(
    ({ id, kind, stage, machineIds }) =>
      kind === 'EXIT_NOTICE' && stage === 'outbound' && machineIds.length > 1 && transportsOf(id).length > 1,
  )
  const [deviceInstanceId] = transportsOf(exit.id)[0]!.machineIds
  await ask(Apis.inspection.exit.finishCheck, { noticeTicketId: exit.id, deviceInstanceId, files: [] })
  expect(exit.stage).toBe('outbound')

  const { exitDeviceList } = (await ask(Apis.enter.notice.exitDetail, { noticeId: exit.id }))!
  const deviceList = exitDeviceList!.map((line) => ({ ...line, num: line!.verifiedCount }))
  await ask(Apis.performance.enter.modify, { noticeTicketId: exit.id, deviceList, command: '4' })
  expect(exit).toMatchObject({ stage: 'transport', machineIds: [deviceInstanceId] })
  // The other driver has nothing to fetch.
  expect(transportsOf(exit.id)).toHaveLength(1)
})

test('of machines that are to leave, those on a lorry go before the rest, and none comes back off the road', async () => {
  const exit = noticeWhere(
    ({ id, kind, stage, machineIds }) =>
      kind === 'EXIT_NOTICE' && stage === 'outbound' && machineIds.length > 1 && transportsOf(id).length > 1,
  )
  const lorry = transportsOf(exit.id).at(-1)!
  const { machineIds } = lorry
  const leave = (num: number) => {
    const deviceList = [{ customerSellItemId: exit.lines[0]!.spuId, num }]
    return ask(Apis.performance.enter.modify, { noticeTicketId: exit.id, deviceList, command: '4' })
  }
  transports.update(lorry, { scannedIds: machineIds })
  await leave(machineIds.length)
  expect(exit.machineIds).toEqual(machineIds)
  transports.update(lorry, { stage: 'ARRIVE_LOAD_LOADED' })
  for (const id of machineIds) machines.update(machines.get(id), { status: 'exited' })
  await expect(leave(machineIds.length - 1)).rejects.toThrow('不可以再减少')
})

test('of machines that are alike, the one that the customer gives back leaves, and the planned one works on', async () => {
  const working = machines.all().filter(({ status }) => status === 'inService')
  const alike = (one: Machine) => (other: Machine) =>
    other !== one && other.orderId === one.orderId && other.modelId === one.modelId
  const given = working.find((one) => one.merchantId === manager.merchantId && working.some(alike(one)))!
  const planned = working.find(alike(given))!
  const exit = noticeWhere(({ kind, stage }) => kind === 'EXIT_NOTICE' && stage === 'dispatch')
  notices.update(exit, {
    orderId: given.orderId,
    machineIds: [planned.id],
    lines: [{ ...exit.lines[0]!, spuId: spuOf(given.id), num: 1 }],
  })
  machines.update(planned, { status: 'waitExited' })
  const found = { noticeTicketId: exit.id, deviceInstanceId: given.id, files: [] }
  await ask(Apis.inspection.exit.finishCheck, found)
  expect([exit.machineIds, given.status, planned.status]).toEqual([[given.id], 'exited', 'inService'])
})

test('what is found at fault when a machine leaves its site waits for its price', async () => {
  const exit = noticeWhere(({ kind, stage }) => kind === 'EXIT_NOTICE' && stage === 'outbound')
  const found = { remark: '', photos: [], fees: [] }
  for (const [index, id] of exit.machineIds.entries()) {
    const step = { kind: 'exit', noticeId: exit.id, machine: machines.get(id) } as const
    if (!isInspected(exit, id)) inspect(caller, step, { ...found, faults: index ? [] : ['外观'] })
  }
  const { exitDamageInfoList } = (await ask(Apis.enter.notice.exitDetail, { noticeId: exit.id }))!
  const { selfNo } = machines.get(exit.machineIds[0]!)
  expect(exitDamageInfoList).toEqual([
    expect.objectContaining({
      statusDesc: '待定损',
      deviceInstanceInfo: expect.objectContaining({ selfNo }),
    }),
  ])
})

test('an entry is done once all has come, though a vehicle was called off before', async () => {
  const entry = noticeWhere(
    ({ id, kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'confirm' && transportsOf(id).length > 0,
  )
  transports.add({ ...transportsOf(entry.id)[0]!, id: undefined, stage: 'CANCEL' })
  expect(entry.machineIds.every((id) => isInspected(entry, id))).toBe(true)
  const { transportWorkOrderList } = (await ask(Apis.enter.notice.detail, { noticeId: entry.id }))!
  for (const vehicle of transportWorkOrderList!) {
    if (vehicle!.status !== 'CHECKED') continue // the screen lets users sign only for inspected vehicles
    await ask(Apis.enter.notice.signConfirmOrder, {
      noticeTicketId: entry.id,
      deliveryTicketId: vehicle!.deliveryTicketId,
      confirmType: 3,
      confirmSubType: 1,
    })
  }
  expect(entry.stage).toBe('done')
})
