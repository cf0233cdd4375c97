import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import { numberOf } from '@/services/numberOf'
import {
  callOff,
  canRedispatch,
  carrierOrderRecord,
  hasBegun,
  linesOn,
  vehiclesFor,
} from '../business/transport/carriage'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { beginDelivery, deliveries, deliveryOf, deliveryWith } from '../records/deliveries'
import { spuOf } from '../records/machines'
import { notices, type MachineCount, type Notice } from '../records/notices'
import {
  carrierOrders,
  carrierOrdersOf,
  transports,
  transportsOf,
  type CarrierOrder,
  type Transport,
} from '../records/transports'
import { vehicles, vehicleTypes } from '../records/vehicles'
import type { Key } from '../store'
import { now } from '../time'

const orderOf = (call: Call<'expressOrderId'>) => call.record(carrierOrders, 'expressOrderId', '承运单不存在')

on(Apis.dispatch.enter.detail, (call) => carrierOrderRecord(orderOf(call), call))

let lastCode = 0

on(Apis.dispatch.enter.getTransportWorkOrderCode, (call) => {
  const kind = call.text('noticeTicketType') === 'EXIT_NOTICE' ? 'T' : 'J'
  return `YS${kind}${now().replace(/\D/g, '')}${String(++lastCode).padStart(3, '0')}`
})

on(Apis.dispatch.enter.getVehicleType, () =>
  Object.entries(vehicleTypes).map(([vehicleTypeId, { name }]) => ({ vehicleTypeId, vehicleType: name })),
)

on(Apis.dispatch.enter.getVehiclePlate, (call) => {
  const type = call.need('vehicleTypeId')
  const own = call.list(vehicles).filter((vehicle) => vehicle.type === type)
  return { vehicleInfoVOS: own.map(({ id, licensePlate }) => ({ id, licensePlate })) }
})

on(Apis.dispatch.enter.getDriver, (call) => ({
  driverInfoSimpleVOS: call
    .list(accounts)
    .filter(({ role }) => role === 'driver')
    .map(({ id, name, phone }) => ({ driverId: id, name, phone })),
}))

type Sent = {
  transportWorkOrderId: string
  /** The phone asks for one for each vehicle that it adds. */
  code?: string
  plan: MachineCount[]
  vehicle: Pick<Transport, 'vehicleId' | 'licensePlate' | 'driverId' | 'handedTo'>
}

/** A vehicle as the dispatcher's phone sends it. */
function sentVehicle(call: Call, order: CarrierOrder, entry: Record<string, unknown>): Sent {
  const vehicle = call.find(vehicles, String(entry.vehicleId))
  const driver = call.find(accounts, String(entry.driverId))
  if (!vehicle) throw new Refusal(404, '车辆不存在，请重新选择')
  if (driver?.role !== 'driver') throw new Refusal(404, '司机不存在，请重新选择')
  const jobs = Array.isArray(entry.dispatchJobs) ? entry.dispatchJobs.filter(isRecord) : []
  const plan = linesOn(order.machineIds).flatMap(({ spuId }) => {
    const own = jobs.filter(({ deviceCustomerSpuId }) => String(deviceCustomerSpuId) === spuId)
    const num = own.reduce((sum, { dispatchNum }) => sum + numberOf(dispatchNum), 0)
    return num > 0 ? [{ spuId, num }] : []
  })
  return {
    transportWorkOrderId: String(entry.transportWorkOrderId ?? ''),
    code: entry.transportWorkOrderId ? undefined : String(entry.transportWorkOrderCode ?? ''),
    plan,
    vehicle: {
      vehicleId: vehicle.id,
      licensePlate: vehicle.licensePlate,
      driverId: driver.id,
      handedTo: [...order.handedTo, driver.id],
    },
  }
}

/** Every machine of the order has its place on one vehicle. */
function checkPlan({ machineIds }: CarrierOrder, sent: Sent[]) {
  const isWhole = linesOn(machineIds).every(({ spuId, num }) => {
    const planned = sent.flatMap(({ plan }) => plan).filter((line) => line.spuId === spuId)
    return planned.reduce((sum, line) => sum + line.num, 0) === num
  })
  if (sent.some(({ plan }) => !plan.length)) throw new Refusal(400, '还有车辆未分配任务')
  if (!sent.length || !isWhole) throw new Refusal(400, '派车数量与承运单不符，请重新分配')
}

/** Only vehicles that the dispatcher has called off go: a colleague may have sent out another one meanwhile. */
function checkKnown(known: Transport[], sent: string[], calledOff: string[]) {
  const isGone = sent.some((id) => id && !known.some((vehicle) => vehicle.id === id))
  const isMissing = known.some(({ id }) => !sent.includes(id) && !calledOff.includes(id))
  if (isGone || isMissing) throw new Refusal(400, '派车信息已变更，请刷新后重试')
}

type Load = Pick<Sent, 'plan'> & { held?: Transport }

/** An order's machines, shared out as its vehicles were planned. Each keeps what it can of what it had. */
function sharesOf({ machineIds }: CarrierOrder, loads: Load[]) {
  const ofType = (ids: Key[], spuId: Key) => ids.filter((id) => spuOf(id) === spuId)
  const shares = loads.map(({ plan, held }) =>
    plan.flatMap(({ spuId, num }) => ofType(held?.machineIds ?? [], spuId).slice(0, num)),
  )
  for (const [index, { plan }] of loads.entries()) {
    for (const { spuId, num } of plan) {
      const rest = machineIds.filter((id) => !shares.flat().includes(id))
      const own = shares[index]!
      own.push(...ofType(rest, spuId).slice(0, num - ofType(own, spuId).length))
    }
  }
  return shares
}

/** Rent begins, or ends, with a vehicle's last machine: one without a time comes last when they are sorted. */
const leaseTimeFor = (notice: Notice, machineIds: Key[]) =>
  machineIds
    .map((id) => deliveryWith(notice, id).leaseTime)
    .toSorted()
    .at(-1)

function saveVehicles(call: Call<'cancelWorkOrderIdList' | 'workOrderList'>, order: CarrierOrder) {
  const notice = notices.get(order.noticeId)
  const entries = Array.isArray(call.data.workOrderList) ? call.data.workOrderList.filter(isRecord) : []
  const sent = entries.map((entry) => sentVehicle(call, order, entry))
  const known = vehiclesFor(order)
  checkKnown(
    known,
    sent.map(({ transportWorkOrderId }) => transportWorkOrderId),
    call.texts('cancelWorkOrderIdList'),
  )
  checkPlan(order, sent)
  // Another driver gets a work order of his own: the first one reads on his that it was called off.
  const loads = sent.map((load) => ({
    ...load,
    held: known.find(
      ({ id, driverId }) => id === load.transportWorkOrderId && driverId === load.vehicle.driverId,
    ),
  }))
  const shares = sharesOf(order, loads)
  for (const begun of known.filter(hasBegun)) {
    const own = loads.findIndex(
      ({ held, vehicle }) => held === begun && vehicle.vehicleId === begun.vehicleId,
    )
    if (shares[own]?.toSorted().join() !== begun.machineIds.toSorted().join())
      throw new Refusal(400, `${begun.licensePlate}已到达装车地，不可修改`)
  }
  // The machines may have been inspected while they were on other vehicles, or on none.
  const leaseTimes = shares.map((machineIds) => leaseTimeFor(notice, machineIds))
  for (const vehicle of known) if (!loads.some(({ held }) => held === vehicle)) callOff(vehicle)
  for (const [index, { held, code, vehicle }] of loads.entries()) {
    if (held && hasBegun(held)) continue
    const own = { ...vehicle, machineIds: shares[index]! }
    const leaseTime = leaseTimes[index]
    if (held) {
      transports.update(held, own)
      const delivery = deliveryOf(notice, held.id)
      if (!delivery.confirmation) deliveries.update(delivery, { leaseTime }) // else the customer has signed for another
    } else {
      const { id: carrierOrderId, merchantId, noticeId } = order
      const ids = { merchantId, carrierOrderId, noticeId }
      const added = transports.add({ ...own, ...ids, code, stage: 'PENDING', dispatchedAt: now() })
      deliveries.update(beginDelivery(notice, added.id), { leaseTime })
    }
  }
  if (order.status === 'PENDING') carrierOrders.update(order, { status: 'PROCESSING' })
  const working = [...carrierOrdersOf(notice.id), ...transportsOf(notice.id)]
  notices.update(notice, { handedTo: [...new Set(working.flatMap(({ handedTo }) => handedTo))] })
  return true
}

/** The order whose vehicles are to be sent, unless the store has called it off. */
function openOrder(call: Call<'expressOrderId'>) {
  const order = orderOf(call)
  if (order.status === 'CANCEL') throw new Refusal(400, '门店已取消该承运单，无需派车')
  return order
}

on(Apis.dispatch.enter.dispatch, (call) => {
  const order = openOrder(call)
  if (order.status !== 'PENDING') throw new Refusal(400, '该承运单已派车，请勿重复操作')
  return saveVehicles(call, order)
})

on(Apis.dispatch.enter.redispatch, (call) => {
  const order = openOrder(call)
  if (!canRedispatch(order)) throw new Refusal(400, '已有车辆到达装车地，不可修改派车')
  return saveVehicles(call, order)
})
