import { Apis } from '@/services/apis'
import { listOf } from '@/services/listOf'
import { askAs } from '../../askAs'
import { Call } from '../../endpoints'
import { pages } from '../../pages'
import { accountOf, accounts } from '../../records/accounts'
import { approvals, askOnce, repairApproval, waitsFor } from '../../records/approvals'
import { deliveriesOf } from '../../records/deliveries'
import { excavatorRepairs } from '../../records/excavatorRepairs'
import type { InspectionKind } from '../../records/inspections'
import { machines, type MachineStatus } from '../../records/machines'
import { messages } from '../../records/messages'
import { notices } from '../../records/notices'
import { orders } from '../../records/orders'
import { openTicketOf } from '../../records/readyTickets'
import { repairs, type Repair, type RepairStatus } from '../../records/repairs'
import { transportsOf, type Transport } from '../../records/transports'
import { startSession } from '../../sessions'
import { startAnew } from '../../store'
import { decideExcavatorRepair } from './excavatorRepairing'
import { inspect } from '../notices/inspecting'
import { decideRepair } from './repairing'
import { tellNext } from '../news/tellNext'
import { takeIn } from '../machines/warehouseMoves'

const manager = accountOf('13800000001')!
const keeper = accountOf('13800000003')!
const caller = new Call('dev', new Request('http://127.0.0.1/'), {}, [], keeper)
const fine = { faults: [], remark: '', photos: [], fees: [] }

beforeEach(startAnew)

/** An exit that brings the machine of a repair back. */
function exitWith({ machineId, orderId, merchantId }: Pick<Repair, 'machineId' | 'orderId' | 'merchantId'>) {
  const [exit] = notices.all().filter((row) => row.kind === 'EXIT_NOTICE' && row.merchantId === merchantId)
  return notices.add({ ...exit!, id: undefined, orderId, machineIds: [machineId], stage: 'transport' })
}

const repairWhere = (status: RepairStatus) => repairs.all().find((repair) => repair.status === status)!

test.each<[RepairStatus, becomes: RepairStatus]>([
  ['WAIT_COMMUNICATION', 'CANCEL'],
  ['WAIT_HANDLE', 'CANCEL'],
  ['AUDITING', 'CANCEL'],
  ['REPAIRING', 'CANCEL'],
  ['CONFIRMING', 'FINISHED'],
])(
  'a machine that comes back in a repair that is at %s is made ready, and nobody goes to its old site',
  async (status, becomes) => {
    const repair = repairWhere(status)
    const machine = machines.get(repair.machineId)
    if (status === 'AUDITING' || status === 'CONFIRMING') askOnce(repairApproval(repair))
    takeIn(exitWith(repair), [machine.id], keeper.name)
    expect([machine.status, repair.status]).toEqual(['inReady', becomes])
    expect(repair.steps[0]?.remark).toContain('转为整备')
    expect(openTicketOf(machine)).toBeDefined()
    expect(
      approvals
        .all()
        .filter(waitsFor(manager))
        .some(({ repairId }) => repairId === repair.id),
    ).toBe(false)
  },
)

test('from its entry, a machine is reported as long as it works there and nobody repairs it', async () => {
  const entry = notices.seenBy(keeper).find(({ kind, stage }) => kind === 'ENTER_NOTICE' && stage === 'done')!
  const machine = machines.get(entry.machineIds[0]!)
  for (const repair of repairs.all()) if (repair.machineId === machine.id) repairs.remove(repair)
  const canRepair = async () => {
    const { transportWorkOrderList: vehicles, noticeTicketOrderDevices: groups } = (await askAs(keeper)(
      Apis.enter.notice.detail,
      { noticeId: entry.id },
    ))!
    const lines = [
      ...listOf(vehicles).flatMap((vehicle) => listOf(vehicle.transportDeviceList)),
      ...listOf(groups).flatMap((group) => listOf(group.noticeTicketDevices)),
    ]
    const rows = lines.flatMap((line) => listOf(line.deviceInstanceList))
    return rows.find(({ deviceInstanceId }) => deviceInstanceId === machine.id)!.canRepair
  }
  machines.update(machine, { status: 'inService', orderId: entry.orderId })
  expect(await canRepair()).toBe(true)
  const repair = repairs.add({ ...repairWhere('WAIT_HANDLE'), id: undefined, machineId: machine.id })
  expect(await canRepair()).toBe(false)
  repairs.update(repair, { status: 'FINISHED' })
  machines.update(machine, { status: 'exited' })
  expect(await canRepair()).toBe(false)
  machines.update(machine, {
    status: 'inService',
    orderId: orders.all().find(({ id }) => id !== entry.orderId)!.id,
  })
  expect(await canRepair()).toBe(false)
})

test('a machine that cannot be repaired on its site stays broken until it is back, and its seller is asked for the exit', async () => {
  const repair = repairWhere('CONFIRMING')
  repairs.update(repair, { solution: { ...repair.solution!, sceneType: 'NO' } })
  tellNext(manager, () => decideRepair(repair, true, ''))
  expect(repair.status).toBe('REPAIRING')
  const { salesId } = orders.get(repair.orderId)
  expect(messages.all().at(-1)).toMatchObject({ accountId: salesId, title: '设备需返厂维修' })
  const machine = machines.get(repair.machineId)
  takeIn(exitWith(repair), [machine.id], keeper.name)
  expect([machine.status, repair.status]).toEqual(['inReady', 'CANCEL'])
})

test('a fault that is being repaired is not reported again', async () => {
  const { machineId } = repairWhere('WAIT_HANDLE')
  const token = JSON.stringify({ value: startSession(manager) })
  const values = { selfNo: machines.get(machineId).selfNo, fault: '漏油' }
  const body = JSON.stringify({ params: { token }, values, action: '提交报修' })
  const reply = await pages.request('/dev/league/v2/pages/repair/create', { method: 'POST', body })
  expect(await reply.json()).toEqual({ error: '该设备已有未完成的维修工单' })
})

test("an excavator's repair goes on in its yard, and nobody rents it before that is done", () => {
  const repair = excavatorRepairs.all().find(({ status, scene }) => status === 'CONFIRMING' && scene === 2)!
  const machine = machines.get(repair.machineId)
  takeIn(exitWith({ ...repair, orderId: repair.orderId! }), [machine.id], '')
  expect([machine.status, repair.scene]).toEqual(['inReady', 1])
  const isFixed = { ...repair.result!, sceneType: 2 }
  excavatorRepairs.update(repair, { result: isFixed })
  decideExcavatorRepair(repair, true, '')
  expect([machine.status, repair.status]).toEqual(['inReady', 'REPAIRING'])
  excavatorRepairs.update(repair, { status: 'CONFIRMING', result: { ...isFixed, sceneType: 1 } })
  decideExcavatorRepair(repair, true, '')
  expect([machine.status, repair.status]).toEqual(['leaveUnused', 'FINISHED'])
})

/** An exit whose lorries have still to come. */
const exitToLoad = () =>
  notices.all().find(({ kind, stage, handedTo, byDriver, merchantId, machineIds }) => {
    const isOwn = merchantId === manager.merchantId && kind === 'EXIT_NOTICE' && machineIds.length > 2
    return isOwn && stage === 'outbound' && handedTo.length > 0 && !byDriver
  })!

/** A driver loads and leaves, and nobody of the store has been there. */
async function leaveWith({ id: transportWorkOrderId, machineIds, driverId }: Transport) {
  const ask = askAs(accounts.get(driverId))
  const clock = { transportWorkOrderId, clockType: 'LOADING_CLOCK', lat: 30, lng: 114 }
  await ask(Apis.delivery.enter.driverClock, clock)
  const deviceInstances = machineIds.map((deviceInstanceId) => ({ deviceInstanceId }))
  await ask(Apis.delivery.enter.launch, { transportWorkOrderId, photoUrls: ['lorry.png'], deviceInstances })
}

test('what a lorry has taken off a site unseen can be inspected later, and keeps its place and the end of its lease', async () => {
  const exit = exitToLoad()
  const detail = async () => (await askAs(manager)(Apis.enter.notice.exitDetail, { noticeId: exit.id }))!
  for (const lorry of transportsOf(exit.id)) await leaveWith(lorry)
  const unseen = await detail()
  expect([exit.stage, unseen.isAllCheck, unseen.exitDeviceList![0]!.verifiedCount]).toEqual([
    'transport',
    false,
    0,
  ])
  expect(unseen.ops).toContain('OP_CHECK_DEVICE')
  const [delivery] = deliveriesOf(exit)
  expect(delivery!.leaseTime).toBeDefined()
  const leaseTime = '2026-01-05 08:00:00'
  delivery!.leaseTime = leaseTime

  const machine = machines.get(exit.machineIds[0]!)
  takeIn(exit, exit.machineIds, keeper.name)
  expect(machine.status).toBe('leaveUnused')
  const look = () =>
    inspect(caller, { kind: 'exit', noticeId: exit.id, machine }, { ...fine, faults: ['外观'] })
  look()
  expect(look).toThrow('该设备已验机')
  expect([exit.stage, machine.status, delivery!.leaseTime]).toEqual(['confirm', 'inReady', leaseTime])
  const { exitDamageInfoList } = await detail()
  expect(exitDamageInfoList).toMatchObject([{ statusDesc: '待定损' }])
})

test('what the first of two lorries has brought back is signed for while the second is still being loaded', async () => {
  const exit = exitToLoad()
  const [first, second] = transportsOf(exit.id)
  await leaveWith(first!)
  expect(exit.stage).toBe('outbound')
  const sign = ({ machineIds }: Transport) => {
    for (const id of machineIds)
      inspect(caller, { kind: 'warehousing', noticeId: exit.id, machine: machines.get(id) }, fine)
    const deviceInstances = machineIds.map((deviceInstanceId) => ({ deviceInstanceId }))
    const sent = { noticeTicketId: exit.id, wareHouseTicketDevices: [{ deviceInstances }] }
    return askAs(keeper)(Apis.order.enterExitNotice.signDevices, sent)
  }
  await sign(first!)
  expect(exit.stage).toBe('outbound')
  await expect(sign(second!)).rejects.toThrow('还未离场')
  await leaveWith(second!)
  await sign(second!)
  expect([exit.stage, ...exit.machineIds.map((id) => machines.get(id).status)]).toEqual([
    'confirm',
    ...exit.machineIds.map(() => 'leaveUnused'),
  ])
})

test.each<[InspectionKind[], MachineStatus]>([
  [['exit'], 'inReady'],
  [['exit', 'warehousing'], 'leaveUnused'],
])('a machine at fault on its site, and looked over at %j, comes back %s', (kinds, status) => {
  const exit = exitToLoad()
  const machine = machines.get(exit.machineIds[0]!)
  for (const kind of kinds)
    inspect(
      caller,
      { kind, noticeId: exit.id, machine },
      kind === 'exit' ? { ...fine, faults: ['外观'] } : fine,
    )
  takeIn(exit, [machine.id], keeper.name)
  expect(machine.status).toBe(status)
})
