import type {
  CarriedLine,
  CarrierOrder as CarrierOrderRecord,
  LoadedMachine,
  TransportWorkOrder,
} from '@/services/apis/types'
import type { Call } from '../../endpoints'
import { picture } from '../../platform/pictures'
import { accounts } from '../../records/accounts'
import { hasArrived } from '../../records/arrivals'
import { deliveryOf, trainees } from '../../records/deliveries'
import { inspectionOf } from '../../records/inspections'
import { machines, spuOf } from '../../records/machines'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { models } from '../../records/models'
import { notices, type MachineCount, type Notice } from '../../records/notices'
import { orders } from '../../records/orders'
import {
  carrierOrders,
  codeOf,
  isLoading,
  transports,
  transportsOf,
  type CarrierOrder,
  type Transport,
} from '../../records/transports'
import { vehicles, vehicleTypes } from '../../records/vehicles'
import type { Key } from '../../store'
import { minuteOf } from '../../time'
import { freightOver } from './freight'
import { isInspected, movedMachine, partiesOf, requirementsOf } from '../notices/noticeRecord'
import { lesseeOf } from '../orders/orderParties'
import { routeOf, stopsOf, wayOf, type Trip } from './stops'

/** Machines by their type. */
export function linesOn(machineIds: Key[]): MachineCount[] {
  const types = machineIds.map(spuOf)
  return [...new Set(types)].map((spuId) => ({ spuId, num: types.filter((type) => type === spuId).length }))
}

export function carriedLines(notice: Notice, machineIds: Key[], call: Call): CarriedLine[] {
  const names = new Map(requirementsOf(notice).map((line) => [line.customerSellItemId, line]))
  return linesOn(machineIds).map(({ spuId, num }) => ({
    deviceCustomerSellitemId: spuId,
    deviceName: names.get(spuId)?.customerSellItemName,
    deviceImgUrl: call.address(
      picture.machine(models.all().find((model) => model.spuId === spuId)?.shape ?? 'scissor'),
    ),
    num,
  }))
}

/** Whether a carrier has still to fetch a machine: with a vehicle that is not full yet, or with one that nobody has sent. */
export function awaitsVehicle({ id, logisticsMethod, merchantId }: Notice, machineId: Key) {
  const vehicle = transportsOf(id).find(({ machineIds }) => machineIds.includes(machineId))
  return vehicle ? isLoading(vehicle) : logisticsMethod === 1 && merchantId !== EXCAVATOR_MERCHANT
}

/** Whether a lorry has left with a machine. */
export const hasGone = ({ id }: Notice, machineId: Key) =>
  transportsOf(id).some((lorry) => !isLoading(lorry) && lorry.machineIds.includes(machineId))

/** What was planned for a lorry, and what its driver has scanned besides: he loads as many of them as were planned. */
export function loadableOn({ noticeId, machineIds, scannedIds = [] }: Transport) {
  const notice = notices.get(noticeId)
  return notice.machineIds.filter(
    (id) => machineIds.includes(id) || (scannedIds.includes(id) && !hasGone(notice, id)),
  )
}

export const vehiclesFor = (order: CarrierOrder) =>
  transports.all().filter(({ carrierOrderId, stage }) => carrierOrderId === order.id && stage !== 'CANCEL')

/**
 * Whether a driver has come for his load. He may never clock in: then a machine that was inspected on its new site, or is
 * back in the yard, tells it. One that leaves a site may be inspected before he comes.
 */
export function hasBegun({ noticeId, stage, machineIds }: Transport) {
  const notice = notices.get(noticeId)
  const isThere = (id: Key) =>
    notice.kind === 'ENTER_NOTICE' ? isInspected(notice, id) : hasArrived(noticeId, id)
  return stage !== 'PENDING' || machineIds.some(isThere)
}

/** Whether there is still a vehicle to change. */
export const canRedispatch = (order: CarrierOrder) => vehiclesFor(order).some((vehicle) => !hasBegun(vehicle))

/** Nobody comes with the vehicle any more; where it was sent stays readable. */
export const callOff = (transport: Transport) =>
  transports.update(transport, { stops: stopsOf(transport), stage: 'CANCEL' })

export const driverOf = ({ driverId }: Transport) => {
  const { id, name, phone } = accounts.get(driverId)
  return { id, name, phone }
}

function vehicleInfo({ vehicleId, licensePlate }: Transport) {
  const { type } = vehicles.get(vehicleId)
  return { vehicleId, licensePlate, vehicleTypeId: type, vehicleType: vehicleTypes[type].name }
}

/** One vehicle's part of an order. */
export const tripWith = (transport: Transport): Trip => ({
  ...transport,
  siteTime: carrierOrders.get(transport.carrierOrderId).siteTime,
})

/** An order's vehicles may have set off for places that its machines have left since. */
export function tripFor(order: CarrierOrder): Trip {
  const sent = vehiclesFor(order)
  return { ...order, stops: sent.length ? sent.flatMap(stopsOf) : undefined }
}

const carriageOf = (trip: Trip, order: CarrierOrder) => {
  const notice = notices.get(order.noticeId)
  return {
    ...routeOf(trip),
    expressOrderId: order.id,
    expressOrderCode: order.code,
    storeName: lesseeOf(orders.get(notice.orderId)).name,
    driverDelivery: notice.byDriver ?? false,
  }
}

/** What a carrier has to move, as its dispatchers get it. */
export function carrierOrderRecord(order: CarrierOrder, call: Call): CarrierOrderRecord {
  const notice = notices.get(order.noticeId)
  const sent = vehiclesFor(order)
  const count = order.machineIds.length
  const trip = tripFor(order)
  const { minutes, ...record } = carriageOf(trip, order)
  return {
    ...record,
    expressOrderStatus: carrierStatus(order),
    enableRedispatch: canRedispatch(order),
    noticeTicketId: notice.id,
    noticeTicketType: notice.kind,
    settleFreight: order.freight ?? freightOver(wayOf(trip), count),
    driverDeliveryFee: notice.byDriver ? count * 50 : 0,
    deviceCustomerSellItems: carriedLines(notice, order.machineIds, call),
    workOrderList: sent.map((transport) => ({
      transportWorkOrderId: transport.id,
      transportWorkOrderCode: codeOf(transport),
      storeName: record.storeName,
      vehicleInfo: vehicleInfo(transport),
      driverInfo: driverOf(transport),
      deviceCustomerSellItems: carriedLines(notice, transport.machineIds, call),
    })),
  }
}

/** How far a machine on a vehicle is. */
function rowStatus(notice: Notice, machineId: Key) {
  const { status } = machines.get(machineId)
  if (notice.kind === 'EXIT_NOTICE') {
    if (!isInspected(notice, machineId)) return 'IN_SERVICE'
    return status === 'exited' ? 'EXITED' : 'EXIT_CHECKED'
  }
  if (status === 'inService') return 'IN_SERVICE'
  return isInspected(notice, machineId) ? 'ENTER_CHECKED' : 'ENTER_WAIT_CHECK'
}

function loadedMachine(notice: Notice, id: Key): LoadedMachine {
  const machine = movedMachine(notice, id)
  return {
    ...machine,
    deviceCustomerSpuId: spuOf(id),
    deviceNumber: machine.selfNo,
    loaded: true,
    status: rowStatus(notice, id),
    enterCheckResultErrNum: inspectionOf('enter', notice.id, id)?.faults.length ?? 0,
    exitCheckResultErrNum: inspectionOf('exit', notice.id, id)?.faults.length ?? 0,
  }
}

/** A vehicle's stage: an entry's is done once all machines that it brought were inspected. */
function stageOf(notice: Notice, { stage, machineIds }: Transport) {
  const isOver = notice.kind === 'ENTER_NOTICE' ? machineIds.every((id) => isInspected(notice, id)) : false
  const isDone = notice.stage === 'confirm' || notice.stage === 'done'
  return stage === 'ARRIVE_UNLOAD_CLOCKED' && (isOver || isDone) ? 'COMPLETED' : stage
}

/** A driver who stands in for the store inspects what he takes off a site before it leaves, and what he brings there. */
function isInspectionDue(notice: Notice, { stage, machineIds }: Transport) {
  const moment = notice.kind === 'EXIT_NOTICE' ? 'ARRIVE_LOAD_CLOCKED' : 'ARRIVE_UNLOAD_CLOCKED'
  return Boolean(notice.byDriver) && stage === moment && machineIds.some((id) => !isInspected(notice, id))
}

/** Why the vehicle has nothing to do now. */
export function complaintOf(notice: Notice, { stage }: Transport) {
  if (notice.stage === 'cancelled') return '通知单已取消，请联系门店'
  return stage === 'CANCEL' ? '该车辆已取消派车，请联系物流公司' : ''
}

/** How far a vehicle is, as lists tell it. */
export const listStatus = (notice: Notice, transport: Transport) => {
  const stage = stageOf(notice, transport)
  return stage === 'PENDING' || stage === 'COMPLETED' || stage === 'CANCEL' ? stage : 'PROCESSING'
}

/** A carrier has done what it was asked for when all its vehicles have. */
export function carrierStatus(order: CarrierOrder) {
  const sent = vehiclesFor(order)
  const isDone = sent.every((transport) => listStatus(notices.get(order.noticeId), transport) === 'COMPLETED')
  return order.status !== 'CANCEL' && sent.length && isDone ? 'COMPLETED' : order.status
}

/** What one vehicle moves, as its driver gets it. */
export function transportRecord(transport: Transport, call: Call): TransportWorkOrder {
  const { id, noticeId, machineIds, stage } = transport
  const notice = notices.get(noticeId)
  const order = carrierOrders.get(transport.carrierOrderId)
  const delivery = deliveryOf(notice, id)
  const { people } = partiesOf(notice)
  const lines = carriedLines(notice, machineIds, call)
  const isOf = (spuId: unknown) => (machineId: Key) => spuOf(machineId) === spuId
  const loadable = loadableOn(transport)
  // Before loading, the driver's phone draws the empty slots itself, from the planned lines.
  const isLoaded = stage !== 'PENDING' && (stage !== 'ARRIVE_LOAD_CLOCKED' || isStandingIn(notice))
  const { minutes: duration, ...record } = carriageOf(tripWith(transport), order)
  return {
    ...record,
    transportWorkOrderId: id,
    transportWorkOrderCode: codeOf(transport),
    transportWorkOrderStatus: listStatus(notice, transport),
    stage: stageOf(notice, transport),
    noticeId,
    noticeType: notice.kind,
    noticeMsg: complaintOf(notice, transport),
    vehicleInfo: vehicleInfo(transport),
    driverInfo: driverOf(transport),
    duration,
    dispatchTime: minuteOf(transport.dispatchedAt),
    deviceCustomerSellItems: lines.map((line) => ({
      ...line,
      deviceInstances: isLoaded
        ? machineIds
            .filter(isOf(line.deviceCustomerSellitemId))
            .map((machineId) => loadedMachine(notice, machineId))
        : [],
    })),
    driverTransportWorkOrderDeviceList: lines.map(({ deviceCustomerSellitemId }) => ({
      deviceCustomerSellitemId,
      serviceOrderDevice: loadable.filter(isOf(deviceCustomerSellitemId)).map((machineId) => {
        const { selfNo, qrcodeNo, factoryNo } = machines.get(machineId)
        return {
          customerSellItemId: deviceCustomerSellitemId,
          deviceInstanceId: machineId,
          deviceCode: selfNo,
          selfNo,
          qrcodeNo,
          factoryNo,
        }
      }),
    })),
    isCheckButton: isInspectionDue(notice, transport),
    isConfirm: Boolean(delivery.confirmation),
    sendConfirmNum: notice.driverTold ? 1 : 0,
    deliveryOrderId: delivery.id,
    warehouseTicketId: `CK${noticeId}`,
    logisticsCompanyId: order.carrierId,
    partyBSignatory: people[0],
    trainerList: trainees
      .all()
      .filter(({ deliveryId }) => deliveryId === delivery.id)
      .map(({ id, name, idCardNo, operationNo }) => ({ id, name, idCardNo, operationNo })),
  }
}

/** Whether the driver stands in for the store on a site: he inspects each machine there, and so scans none. */
const isStandingIn = ({ byDriver, kind }: Notice) => Boolean(byDriver) && kind === 'EXIT_NOTICE'
