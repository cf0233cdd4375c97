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
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { notices, type Notice, type NoticeLine } from '../seed/notices'
import { carrierOrders, codeOf, transports, type CarrierOrder, type Transport } from '../seed/transports'
import { vehicles } from '../seed/vehicles'
import { warehouses } from '../seed/warehouses'
import { partOf, type Key } from '../store'
import { minuteOf, TIME } from '../time'
import { freightFor } from './freight'
import { isInspected, partiesOf, requirementsOf } from './noticeRecord'
import { yardOf, type Yard } from './yards'

type Point = { lat: number | string; lng: number | string }

export const spuOf = (machineId: Key) => models.get(machines.get(machineId).modelId).spuId

/** The minutes that a loaded lorry needs. */
export const minutesBetween = (from: Point, to: Point) => Math.round(20 + kilometres(from, to) * 1.8)

export const shift = (time: string, minutes: number) => dayjs(time).add(minutes, 'minute').format(TIME)

/** From the yard that has most of its machines to the site, or back; the nearest of several. */
function placesOf(notice: Notice) {
  const { kind, merchantId, machineIds } = notice
  const { project, receiver } = partiesOf(notice)
  const staff = staffOf(merchantId)
  const keeper = staff.find(({ role }) => role === 'warehouse') ?? staff[0]
  const yards = machineIds.length
    ? machineIds.map((id) => yardOf(machines.get(id)))
    : partOf(warehouses, merchantId)
  const wayTo = ({ place }: Yard) => kilometres(place, project.place)
  const countAt = (yard: Yard) => yards.filter((other) => other === yard).length
  const { place } = yards.toSorted(
    (one, other) => countAt(other) - countAt(one) || wayTo(one) - wayTo(other),
  )[0]!
  const yard = { contacts: keeper?.name, phone: keeper?.phone, place }
  const site = { contacts: receiver.personName, phone: receiver.phoneNo, place: project.place }
  return kind === 'ENTER_NOTICE' ? ([yard, site] as const) : ([site, yard] as const)
}

/** Where, from whom and until when the machines are fetched and brought. */
export function routeOf(notice: Notice, agreed: Partial<CarrierOrder> = {}) {
  const [from, to] = placesOf(notice)
  const minutes = minutesBetween(from.place, to.place)
  const isEntry = notice.kind === 'ENTER_NOTICE'
  const leaves = notice.leavingTime ?? notice.time
  const loadingTime = agreed.pickTime ?? (isEntry ? shift(notice.time, -minutes) : leaves)
  const unloadingTime = agreed.arriveTime ?? (isEntry ? notice.time : shift(leaves, minutes))
  return {
    minutes,
    distanceStr: `${kilometres(from.place, to.place).toFixed(1)}公里`,
    loadingInfo: {
      contacts: from.contacts,
      phone: from.phone,
      loadingTime,
      loadingAddress: from.place,
    },
    unloadingInfo: {
      contacts: to.contacts,
      phone: to.phone,
      unloadingTime,
      unloadingAddress: to.place,
    },
  }
}

export function carriedLines(notice: Notice, plan: NoticeLine[], call: Call): CarriedLine[] {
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
export function planOf({ plan, machineIds }: Transport): NoticeLine[] {
  if (plan) return plan
  const types = [...new Set(machineIds.map(spuOf))]
  return types.map((spuId) => ({ spuId, num: machineIds.filter((id) => spuOf(id) === spuId).length }))
}

/** Shares machines out over the vehicles as these were planned; what a driver has loaded already stays with him. */
export function shareOut(machineIds: Key[], sent: Transport[]) {
  const rest = new Set(machineIds)
  for (const vehicle of sent) {
    const { scannedIds = [] } = vehicle
    const own = planOf(vehicle).flatMap(({ spuId, num }) =>
      [...rest]
        .filter((id) => spuOf(id) === spuId)
        .toSorted((one, other) => Number(scannedIds.includes(other)) - Number(scannedIds.includes(one)))
        .slice(0, num),
    )
    own.forEach((id) => rest.delete(id))
    transports.update(vehicle, {
      machineIds: own,
      scannedIds: scannedIds.filter((id) => own.includes(id)),
    })
  }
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
  const { minutes, ...route } = routeOf(notice, order)
  return {
    ...route,
    expressOrderId: order.id,
    expressOrderCode: `CY${notice.id}`,
    storeName: partiesOf(notice).project.name,
    driverDelivery: notice.byDriver ?? false,
  }
}

/** What a carrier has to move, as its dispatchers get it. */
export function carrierOrderRecord(order: CarrierOrder, call: Call): CarrierOrderRecord {
  const notice = notices.get(order.noticeId)
  const [from, to] = placesOf(notice)
  const sent = vehiclesFor(order)
  const count = notice.lines.reduce((sum, { num }) => sum + num, 0)
  const record = carriageOf(order, notice)
  return {
    ...record,
    expressOrderStatus: carrierStatus(order),
    enableRedispatch: order.status === 'PROCESSING' && sent.every(({ stage }) => stage === 'PENDING'),
    noticeTicketId: notice.id,
    noticeTicketType: notice.kind,
    settleFreight: order.freight ?? freightFor(count, from.place, to.place) ?? 0,
    driverDeliveryFee: notice.byDriver ? count * 50 : 0,
    deviceCustomerSellItems: carriedLines(notice, notice.lines, call),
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
    duration: routeOf(notice, order).minutes,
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
