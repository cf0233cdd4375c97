import { Apis } from '@/services/apis'
import { numberOf } from '@/services/numberOf'
import { TRANSFER_LIMIT } from '../business/machines/transferLimit'
import { findYard, keepAt, yardOf, type Yard } from '../business/machines/yards'
import { on, onCreate, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { picture } from '../platform/pictures'
import { Refusal } from '../refusal'
import { deviceTransfers, type DeviceTransfer } from '../records/deviceTransfers'
import { machines, type Machine, type MachineStatus } from '../records/machines'
import { models } from '../records/models'
import { now } from '../time'

/** In kilometres: what stands further away is not offered. */
const AROUND = 20

const resting: MachineStatus[] = ['leaveUnused', 'inReady', 'downShelvesCount']

on(Apis.deviceTransfer.getDistance, () => TRANSFER_LIMIT)

const assetOf = ({ id, factoryNo, qrcodeNo, modelId }: Machine, call: Call) => ({
  id,
  factoryNo,
  qrcodeNo,
  url: call.address(picture.machine(models.get(modelId).shape)),
})

on(Apis.deviceTransfer.devicePage, (call) => {
  const position = { lat: numberOf(call.need('lat')), lng: numberOf(call.need('lng')) }
  const near = call
    .list(machines)
    .filter(({ status }) => resting.includes(status))
    .map((machine) => ({ machine, way: kilometres(machine.place, position) }))
    .filter(({ way }) => way < AROUND)
    .toSorted((one, other) => one.way - other.way)
  return call.page(
    near.map(({ machine, way }) => ({
      ...assetOf(machine, call),
      outDistance: way * 1000 > TRANSFER_LIMIT,
    })),
  )
})

const headOf = (transfer: DeviceTransfer, call: Call) => ({
  id: transfer.id,
  code: `DB${transfer.id}`,
  type: 1,
  transferOutAddress: { name: findYard(call, transfer.outId)?.name },
  transferInAddress: { name: findYard(call, transfer.inId)?.name },
  logistics: Boolean(transfer.carrier),
  logisticsPlate: transfer.carrier?.plate,
  transferTime: transfer.time,
})

on(Apis.deviceTransfer.page, (call) =>
  call.page(
    call
      .list(deviceTransfers)
      .toSorted((one, other) => other.time.localeCompare(one.time))
      .map((transfer) => headOf(transfer, call)),
  ),
)

on(Apis.deviceTransfer.detail, (call) => {
  const transfer = call.record(deviceTransfers, 'id', '调拨单不存在')
  const { carrier, operator, reason, machineIds } = transfer
  return {
    ...headOf(transfer, call),
    logisticsDriver: carrier?.driver,
    contactPhone: carrier?.phone,
    logisticsFee: carrier?.fee,
    transferOperatorName: operator,
    reason,
    transferDevices: machineIds.map((id) => assetOf(machines.get(id), call)),
  }
})

function yardIn<Name extends string>(call: Call<Name>, name: Name) {
  const yard = findYard(call, call.need(name))
  if (!yard) throw new Refusal(404, '存放地不存在')
  return yard
}

/** Whether a machine was transferred from this yard to another one meanwhile. */
function hasLeft(call: Call, machine: Machine, { id: yardId }: Yard) {
  const latest = call.list(deviceTransfers).findLast(({ machineIds }) => machineIds.includes(machine.id))
  return latest?.outId === yardId && yardOf(machine).id !== yardId
}

onCreate(Apis.deviceTransfer.add, (call) => {
  const [from, to] = [yardIn(call, 'transferOutId'), yardIn(call, 'transferInId')]
  if (from.id === to.id) throw new Refusal(400, '调出位置与调入位置不能相同')
  const moved = call.texts('transferDeviceInstanceIds').map((id) => {
    const machine = call.find(machines, id)
    const isHere =
      machine && resting.includes(machine.status) && kilometres(machine.place, from.place) < AROUND
    if (!isHere || hasLeft(call, machine, from))
      throw new Refusal(400, `设备${machine?.factoryNo ?? ''}已不在调出位置附近，请重新选择`)
    return machine
  })
  if (!moved.length) throw new Refusal(400, '请先选择资产')
  const isHere = moved.find((machine) => yardOf(machine).id === to.id)
  if (isHere) throw new Refusal(400, `设备${isHere.factoryNo}已在调入位置，请重新选择`)
  for (const machine of moved) machines.update(keepAt(machine, to), { projectId: undefined })
  const carrier = {
    plate: call.text('logisticsPlate'),
    driver: call.text('logisticsDriver'),
    phone: call.text('contactPhone'),
    fee: call.text('logisticsFee'),
  }
  deviceTransfers.add({
    merchantId: call.merchant.id,
    outId: from.id,
    inId: to.id,
    machineIds: moved.map(({ id }) => id),
    carrier: call.text('logistics') === 'true' ? carrier : undefined,
    reason: call.text('reason'),
    operator: call.account.name,
    time: now(),
  })
  return true
})
