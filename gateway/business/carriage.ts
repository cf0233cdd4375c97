import dayjs from 'dayjs'
import type {
  CarriedLine,
  CarrierOrder as CarrierOrderRecord,
  LoadedMachine,
  TransportWorkOrder,
} from '@/services/apis/types'
import { labelOf, VEHICLE_TYPE } from '@/services/constants'
import type { Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { picture } from '../platform/pictures'
import { accounts, staffOf } from '../seed/accounts'
import { deliveryOf, trainees } from '../seed/deliveries'
import { inspectionOf } from '../seed/inspections'
import { machines, spuOf } from '../seed/machines'
import { EXCAVATOR_MERCHANT } from '../seed/merchants'
import { models } from '../seed/models'
import { notices, type MachineCount, type Notice } from '../seed/notices'
import {
  carrierOrders,
  carrierOrdersOf,
  codeOf,
  isLoading,
  transports,
  transportsOf,
  type CarrierOrder,
  type Transport,
} from '../seed/transports'
import { vehicles } from '../seed/vehicles'
import type { Key } from '../store'
import { minuteOf, TIME } from '../time'
import { freightOver } from './freight'
import { isInspected, partiesOf, requirementsOf } from './noticeRecord'
import { keepAt, yardOf, yardWith } from './yards'

type Point = { lat: number | string; lng: number | string }

/** The minutes that a loaded lorry needs. */
export const minutesBetween = (from: Point, to: Point) => Math.round(20 + kilometres(from, to) * 1.8)

export const shift = (time: string, minutes: number) => dayjs(time).add(minutes, 'minute').format(TIME)

/** What a carrier moves between the site and one of the merchant's places. */
export type Trip = Pick<CarrierOrder, 'noticeId' | 'yardId' | 'lines' | 'siteTime'>

/** Machines by their type. */
function countOf(machineIds: Key[]): MachineCount[] {
  const types = machineIds.map(spuOf)
  return [...new Set(types)].map((spuId) => ({ spuId, num: types.filter((type) => type === spuId).length }))
}

/** One trip for each place where a notice's machines come from or go to, the farthest first. */
export function tripsOf({ id: noticeId, machineIds }: Notice): Trip[] {
  const yardIds = machineIds.map((id) => yardOf(machines.get(id)).id)
  return [...new Set(yardIds)]
    .map((yardId) => ({
      noticeId,
      yardId,
      lines: countOf(machineIds.filter((_, index) => yardIds[index] === yardId)),
    }))
    .toSorted((one, other) => wayOf(other) - wayOf(one))
}

export const machinesOn = ({ lines }: Pick<Trip, 'lines'>) => lines.reduce((sum, { num }) => sum + num, 0)

/** The two ends of a trip. */
export function endsOf({ noticeId, yardId }: Trip) {
  const notice = notices.get(noticeId)
  const { project, receiver } = partiesOf(notice)
  const yard = yardWith(yardId)
  const staff = staffOf(notice.merchantId)
  const keeper =
    ('keeperId' in yard && accounts.find(yard.keeperId)) ||
    (staff.find(({ role }) => role === 'warehouse') ?? staff[0])
  return {
    yard: { contacts: keeper?.name, phone: keeper?.phone, place: yard.place },
    site: { contacts: receiver.personName, phone: receiver.phoneNo, place: project.place },
  }
}

/** In kilometres. */
export function wayOf(trip: Trip) {
  const { yard, site } = endsOf(trip)
  return kilometres(yard.place, site.place)
}

/** Where, from whom and until when the machines are fetched and brought. */
export function routeOf(trip: Trip, yard = endsOf(trip).yard) {
  const { kind, time, leavingTime } = notices.get(trip.noticeId)
  const { site } = endsOf(trip)
  const minutes = minutesBetween(yard.place, site.place)
  const isEntry = kind === 'ENTER_NOTICE'
  const siteTime = trip.siteTime ?? leavingTime ?? time
  const yardTime = shift(siteTime, isEntry ? -minutes : minutes)
  const [from, to] = isEntry ? [yard, site] : [site, yard]
  return {
    minutes,
    distanceStr: `${wayOf(trip).toFixed(1)}公里`,
    loadingInfo: {
      contacts: from.contacts,
      phone: from.phone,
      loadingTime: isEntry ? yardTime : siteTime,
      loadingAddress: from.place,
    },
    unloadingInfo: {
      contacts: to.contacts,
      phone: to.phone,
      unloadingTime: isEntry ? siteTime : yardTime,
      unloadingAddress: to.place,
    },
  }
}

export function carriedLines(notice: Notice, plan: MachineCount[], call: Call): CarriedLine[] {
  const names = new Map(requirementsOf(notice).map((line) => [line.customerSellItemId, line]))
  return plan.map(({ spuId, num }) => ({
    deviceCustomerSellitemId: spuId,
    deviceName: names.get(spuId)?.customerSellItemName,
    deviceImgUrl: call.address(
      picture.machine(models.all().find((model) => model.spuId === spuId)?.shape ?? 'scissor'),
    ),
    num,
  }))
}

/** How many machines of each type a vehicle moves. */
export const planOf = ({ plan, machineIds }: Transport) => plan ?? countOf(machineIds)

/**
 * Shares a notice's machines out over its vehicles as these were planned. What a driver has loaded stays with him, and
 * he gets what stands where he loads, or is to go where he unloads, before anything else.
 */
export function shareOut({ id: noticeId, machineIds }: Notice) {
  const rest = new Set(machineIds)
  const yardIds = carrierOrdersOf(noticeId).map(({ yardId }) => yardId)
  const loads = transportsOf(noticeId).map((vehicle) => ({ vehicle, own: [] as Key[] }))
  const rankOf = ({ scannedIds, carrierOrderId }: Transport, id: Key) => {
    const { id: yardId } = yardOf(machines.get(id))
    if (scannedIds?.includes(id)) return 0
    if (carrierOrders.get(carrierOrderId).yardId === yardId) return 1
    return yardIds.includes(yardId) ? 3 : 2
  }
  for (const rank of [0, 1, 2, 3]) {
    for (const { vehicle, own } of loads) {
      for (const id of rest) {
        const spuId = spuOf(id)
        const planned = planOf(vehicle).find((line) => line.spuId === spuId)?.num ?? 0
        const isFull = own.filter((one) => spuOf(one) === spuId).length >= planned
        if (isFull || rankOf(vehicle, id) !== rank) continue
        own.push(id)
        rest.delete(id)
      }
    }
  }
  for (const { vehicle, own } of loads) {
    const scannedIds = vehicle.scannedIds?.filter((id) => own.includes(id))
    transports.update(vehicle, { machineIds: own, scannedIds })
  }
}

/**
 * A driver takes a machine that was meant for another vehicle, which gets one like it of his that is not fixed yet. Off
 * a site each goes where the other was to go. Tells whether he has one to give.
 */
export function takeOver(vehicle: Transport, machineId: Key, isFixed: (id: Key) => boolean) {
  const holder = transportsOf(vehicle.noticeId).find(({ machineIds }) => machineIds.includes(machineId))
  const given = vehicle.machineIds.find((id) => spuOf(id) === spuOf(machineId) && !isFixed(id))
  if (!given) return false
  const swapped = ({ machineIds }: Transport, gone: Key, come: Key) => ({
    machineIds: machineIds.map((id) => (id === gone ? come : id)),
  })
  if (holder) transports.update(holder, swapped(holder, machineId, given))
  transports.update(vehicle, swapped(vehicle, given, machineId))
  if (notices.get(vehicle.noticeId).kind === 'EXIT_NOTICE') {
    const [taken, left] = [machines.get(machineId), machines.get(given)]
    const [yard, other] = [yardOf(taken), yardOf(left)]
    keepAt(taken, other)
    keepAt(left, yard)
  }
  return true
}

/** Whether a carrier has still to fetch a machine: with a vehicle that is not full yet, or with one that nobody has sent. */
export function awaitsVehicle({ id, logisticsMethod, merchantId }: Notice, machineId: Key) {
  const vehicle = transportsOf(id).find(({ machineIds }) => machineIds.includes(machineId))
  return vehicle ? isLoading(vehicle) : logisticsMethod === 1 && merchantId !== EXCAVATOR_MERCHANT
}

export const vehiclesFor = (order: CarrierOrder) =>
  transports.all().filter(({ carrierOrderId, stage }) => carrierOrderId === order.id && stage !== 'CANCEL')

export const driverOf = ({ driverId }: Transport) => {
  const { id, name, phone } = accounts.get(driverId)
  return { id, name, phone }
}

function vehicleInfo({ vehicleId, licensePlate }: Transport) {
  const { type } = vehicles.get(vehicleId)
  return { vehicleId, licensePlate, vehicleTypeId: type, vehicleType: labelOf(VEHICLE_TYPE, type) }
}

const carriageOf = (order: CarrierOrder, notice: Notice) => {
  const { minutes, ...route } = routeOf(order)
  return {
    ...route,
    expressOrderId: order.id,
    expressOrderCode: order.code,
    storeName: partiesOf(notice).project.name,
    driverDelivery: notice.byDriver ?? false,
  }
}

/** What a carrier has to move, as its dispatchers get it. */
export function carrierOrderRecord(order: CarrierOrder, call: Call): CarrierOrderRecord {
  const notice = notices.get(order.noticeId)
  const sent = vehiclesFor(order)
  const count = machinesOn(order)
  const record = carriageOf(order, notice)
  return {
    ...record,
    expressOrderStatus: carrierStatus(order),
    enableRedispatch: order.status === 'PROCESSING' && sent.every(({ stage }) => stage === 'PENDING'),
    noticeTicketId: notice.id,
    noticeTicketType: notice.kind,
    settleFreight: order.freight ?? freightOver(wayOf(order), count),
    driverDeliveryFee: notice.byDriver ? count * 50 : 0,
    deviceCustomerSellItems: carriedLines(notice, order.lines, call),
    workOrderList: sent.map((transport) => ({
      transportWorkOrderId: transport.id,
      transportWorkOrderCode: codeOf(transport),
      storeName: record.storeName,
      vehicleInfo: vehicleInfo(transport),
      driverInfo: driverOf(transport),
      deviceCustomerSellItems: carriedLines(notice, planOf(transport), call),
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
  const { selfNo, qrcodeNo, factoryNo } = machines.get(id)
  return {
    deviceCustomerSpuId: spuOf(id),
    deviceInstanceId: id,
    deviceNumber: selfNo,
    selfNo,
    qrcodeNo,
    factoryNo,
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
  const lines = carriedLines(notice, planOf(transport), call)
  const ofLine = (spuId: unknown) => machineIds.filter((machineId) => spuOf(machineId) === spuId)
  // Before loading, the driver's phone draws the empty slots itself, from the planned lines.
  const isLoaded = stage !== 'PENDING' && (stage !== 'ARRIVE_LOAD_CLOCKED' || isStandingIn(notice))
  return {
    ...carriageOf(order, notice),
    transportWorkOrderId: id,
    transportWorkOrderCode: codeOf(transport),
    transportWorkOrderStatus: listStatus(notice, transport),
    stage: stageOf(notice, transport),
    noticeId,
    noticeType: notice.kind,
    noticeMsg: complaintOf(notice, transport),
    vehicleInfo: vehicleInfo(transport),
    driverInfo: driverOf(transport),
    duration: routeOf(order).minutes,
    dispatchTime: minuteOf(transport.dispatchedAt ?? shift(notice.time, -24 * 60)),
    deviceCustomerSellItems: lines.map((line) => ({
      ...line,
      deviceInstances: isLoaded
        ? ofLine(line.deviceCustomerSellitemId).map((machineId) => loadedMachine(notice, machineId))
        : [],
    })),
    driverTransportWorkOrderDeviceList: lines.map(({ deviceCustomerSellitemId }) => ({
      deviceCustomerSellitemId,
      serviceOrderDevice: ofLine(deviceCustomerSellitemId).map((machineId) => {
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
