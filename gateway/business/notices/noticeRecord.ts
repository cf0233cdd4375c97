import type { FileRecord, NoticeDelivery, NoticeTicket } from '@/services/apis/types'
import { labelOf, NOTICE_STATUS } from '@/services/constants'
import { listOf } from '@/services/listOf'
import type { Caller } from '../../caller'
import type { Call } from '../../endpoints'
import { signedLink } from '../../platform/storage'
import { accounts } from '../../records/accounts'
import { customers } from '../../records/customers'
import { deliveryOf, isSignedByVehicle, trainees, type Delivery } from '../../records/deliveries'
import { inspectionOf } from '../../records/inspections'
import { machines, machineStatuses, spuOf, type Machine } from '../../records/machines'
import { classes } from '../../records/models'
import { EXCAVATOR_MERCHANT } from '../../records/merchants'
import { cancelReasons, notices, type Notice, type NoticeKind, type NoticeStage } from '../../records/notices'
import type { Demand } from '../../records/opportunities'
import { orders } from '../../records/orders'
import { projects } from '../../records/projects'
import { carrierOrdersOf, codeOf, isLoading, transportsOf, type Transport } from '../../records/transports'
import type { Key } from '../../store'
import { linesOf, lineWith } from '../orders/agreement'
import { isReportable } from '../repairs/openWork'
import { demandLine } from '../sales/demandLine'
import { confirmationPaper } from './confirmationPaper'
import { authorizersOf } from '../orders/orderParties'
import { standOf } from '../machines/yards'

const statuses: Record<NoticeStage, keyof typeof NOTICE_STATUS> = {
  dispatch: 'PENDING',
  outbound: 'PROCESSING',
  transport: 'PROCESSING',
  confirm: 'SOLVED',
  done: 'COMPLETED',
  cancelled: 'CANCEL',
}

/** What may be done with a notice, the next step last. */
const buttons: Record<NoticeKind, Partial<Record<NoticeStage, string[]>>> = {
  ENTER_NOTICE: {
    dispatch: ['CANCEL', 'ENTER_DISPATCH'],
    outbound: ['CANCEL', 'SUBMIT_TRANSPORT_FORM', 'DEVICE_EXIT_WAREHOUSE'],
    transport: ['CANCEL', 'VIEW_WAIT_EXIT_WAREHOUSE_DEVICE', 'VERIFY_DEVICE'],
    confirm: ['LAUNCH_ENTER_CONFIRM', 'SEND_CONFIRM'],
    done: ['VIEW_WAIT_EXIT_WAREHOUSE_DEVICE'],
  },
  EXIT_NOTICE: {
    dispatch: ['CANCEL', 'DISPATCH'],
    outbound: ['CANCEL', 'SUBMIT_TRANSPORT_FORM', 'VERIFY_DEVICE'],
    transport: ['DEVICE_ENTER_WAREHOUSE'],
    confirm: ['LAUNCH_EXIT_CONFIRM', 'CONFIRM'],
    done: ['VIEW_ENTER_WAREHOUSE_DEVICE'],
  },
}

/** The notice that a field names, if it is the caller's. */
export const noticeOf = <Name extends string>(call: Call<Name>, name: Name) =>
  call.record(notices, name, '通知单不存在')

/** A carrier is asked once, and only where nobody else brings or collects the machines. */
export const awaitsCarrier = ({ id, logisticsMethod }: Notice) =>
  logisticsMethod === 1 && !carrierOrdersOf(id).length

export const noticeButtons = (notice: Notice) =>
  (buttons[notice.kind][notice.stage] ?? []).filter((code) => {
    if (code === 'CANCEL') return !isUnderWay(notice)
    return code !== 'SUBMIT_TRANSPORT_FORM' || awaitsCarrier(notice)
  })

export function partiesOf({ orderId, contact, site }: Notice) {
  const order = orders.get(orderId)
  const project = projects.get(order.projectId)
  const people = authorizersOf(order).map((person) => ({
    personName: person.authorizerName,
    phoneNo: person.authorizerPhone,
  }))
  // A customer who has named nobody comes himself.
  const { name: personName, phone: phoneNo } = customers.get(order.customerId)
  return {
    order,
    project: { ...project, place: site },
    sales: accounts.find(order.salesId),
    people,
    receiver: contact ?? people[0] ?? { personName, phoneNo },
  }
}

/** Which models will do for a demand, as orders name them. */
export function modelsFor(demand: Demand) {
  const { spuMapping } = demandLine(demand)
  return {
    selectSpuType: spuMapping?.selectSpuType,
    mappings: listOf(spuMapping?.mappings).map(({ spuMappingId, spuMappingName }) => ({
      spuId: spuMappingId,
      spuName: spuMappingName,
    })),
  }
}

/** As long as it matters where a notice's machines are fetched, or brought. */
const yardStages: Record<NoticeKind, [word: string, ...stages: NoticeStage[]]> = {
  ENTER_NOTICE: ['取自', 'outbound'],
  EXIT_NOTICE: ['退回', 'outbound', 'transport', 'confirm'],
}

/** The merchant's places where machines of a type come from or go to, when the notice has several. */
export function yardsText({ kind, stage, machineIds }: Notice, spuId: Key, moved = machineIds) {
  const [word, ...stages] = yardStages[kind]
  const yardFor = (id: Key) => standOf(machines.get(id)).name
  if (!stages.includes(stage) || new Set(machineIds.map(yardFor)).size < 2) return ''
  const own = moved.filter((id) => spuOf(id) === spuId).map(yardFor)
  const places = [...new Set(own)].map((yard) => `${yard}${own.filter((other) => other === yard).length}台`)
  return places.length ? `${word}${places.join('、')}` : ''
}

/** The wanted machines, each type with its number and the models that will do. */
export const requirementsOf = (notice: Notice, moved?: Key[]) =>
  notice.lines.map(({ lineId, spuId, num, note, refits, ...line }) => {
    const demand = linesOf(orders.get(notice.orderId)).find(({ id }) => id === lineId)
    const leasingDays = line.leasingDays ?? demand?.leasingDays
    return {
      lineId,
      customerSellItemId: spuId,
      customerSellItemName: classes.get(spuId).name,
      count: num,
      tags: leasingDays ? [`租期${leasingDays}天`] : [],
      enterNoticeNote: [note, yardsText(notice, spuId, moved)].filter(Boolean).join('；'),
      spuMapping: demand && modelsFor(demand),
      refitStoppers: listOf(refits).map((name) => ({
        refitItemFullName: name,
        refitItemDisplayName: name,
      })),
    }
  })

/** Whether somebody has looked a machine over when it came to the site, or left it. */
export const isInspected = ({ id, kind }: Notice, machineId: Key) =>
  Boolean(inspectionOf(kind === 'ENTER_NOTICE' ? 'enter' : 'exit', id, machineId))

/** Whether an exit's machine is off the site: one lorry may have left while another is still being loaded. */
export function hasLeftSite({ id, kind, stage, merchantId }: Notice, machineId: Key) {
  if (kind !== 'EXIT_NOTICE') return false
  const isOnWay = hasLeft[stage] ?? (stage === 'outbound' && merchantId === EXCAVATOR_MERCHANT)
  const lorry = transportsOf(id).find(({ machineIds }) => machineIds.includes(machineId))
  return isOnWay || Boolean(lorry && !isLoading(lorry))
}

/** Whether a notice has done with a machine on the site. It may have left before anybody looked it over. */
export const isHandedOver = (notice: Notice, machineId: Key) =>
  isInspected(notice, machineId) || hasLeftSite(notice, machineId)

/** Whether the first of a notice's machines has set off: to the site, or off it. */
export const isUnderWay = (notice: Notice) =>
  notice.machineIds.some(
    (id) =>
      isHandedOver(notice, id) ||
      (notice.kind === 'ENTER_NOTICE' && machineStatuses[machines.get(id).status].away),
  )

const isAllInspected = (notice: Notice, machineIds: Key[]) =>
  machineIds.length > 0 && machineIds.every((id) => isInspected(notice, id))

/** What a vehicle or a delivery moves, by the type of machine that was wanted. */
function loadOf(notice: Notice, machineIds: Key[]) {
  const order = orders.get(notice.orderId)
  const lineIds = new Map(machineIds.map((id) => [id, lineWith(order, notice, id).id]))
  const lines = requirementsOf(notice, machineIds).map((requirement) => {
    const own = machineIds.filter((id) => lineIds.get(id) === requirement.lineId)
    return {
      customerSellItemDevice: { ...requirement, count: own.length },
      deviceInstanceList: own.map((id) => deviceOf(notice, id)),
      checkedDeviceCount: own.filter((id) => isInspected(notice, id)).length,
    }
  })
  return lines.filter(({ deviceInstanceList }) => deviceInstanceList.length)
}

/** The numbers by which a machine on its way is known, and whether it is borrowed. */
export const labelsOf = ({ id, selfNo, qrcodeNo, factoryNo, isLent }: Machine) => ({
  deviceInstanceId: id,
  selfNo,
  qrcodeNo,
  factoryNo,
  lendType: isLent ? 1 : 0,
})

/** The same for one that enters or leaves a site, with whether it stands in for a model that was wanted. */
export function movedMachine(notice: Notice, id: Key) {
  const { modelIds: wanted = [] } = lineWith(orders.get(notice.orderId), notice, id)
  const machine = machines.get(id)
  return { ...labelsOf(machine), hasDeviceReplace: wanted.length > 0 && !wanted.includes(machine.modelId) }
}

function deviceOf(notice: Notice, id: Key) {
  const machine = machines.get(id)
  const isChecked = isInspected(notice, id)
  const kind = notice.kind === 'ENTER_NOTICE' ? 'enter' : 'exit'
  return {
    ...movedMachine(notice, id),
    deviceTransportStatus: isChecked
      ? 'VERIFIED'
      : notice.stage === 'transport'
        ? 'DELIVERED'
        : 'WAITING_DEPART',
    deviceChecked: isChecked,
    enterCheckResultErrNum: inspectionOf(kind, notice.id, id)?.faults.length ?? 0,
    // By now it may work for somebody else.
    canRepair: isChecked && machine.orderId === notice.orderId && isReportable(machine),
  }
}

function vehicleStatus(notice: Notice, { stage, machineIds }: Transport, { confirmation }: Delivery) {
  if (stage === 'CANCEL' || notice.stage === 'cancelled') return 'CANCEL'
  if (confirmation || notice.stage === 'done') return 'FINISHED'
  if (isAllInspected(notice, machineIds)) return 'CHECKED'
  if (stage === 'ARRIVE_UNLOAD_CLOCKED') return 'ARRIVE_UNLOAD'
  return stage === 'PENDING' || stage === 'COMPLETED' ? stage : 'PROCESSING'
}

/** What a vehicle and a delivery without one have in common. */
function progressOf(notice: Notice, delivery: Delivery, machineIds: Key[]) {
  const { id, arrivedAt, leaseTime, confirmation } = delivery
  return {
    deviceAllChecked: isAllInspected(notice, machineIds),
    enterConfirmed: Boolean(confirmation),
    leaseBeginTime: leaseTime,
    unLoadingClockTime: arrivedAt,
    deliveryTicketId: id,
  }
}

export function vehicleOf(notice: Notice, transport: Transport) {
  const { id, licensePlate, driverId, machineIds } = transport
  const delivery = deliveryOf(notice, id)
  return {
    ...progressOf(notice, delivery, machineIds),
    transportWorkOrderId: id,
    transportWorkOrderCode: codeOf(transport),
    status: vehicleStatus(notice, transport, delivery),
    vehicleInfo: { licensePlate, driver: { name: accounts.get(driverId).name } },
    transportDeviceList: loadOf(notice, machineIds),
  }
}

/** The machines for which a carrier has still to send a lorry, after it has sent others. */
function waitingLoads(notice: Notice, sent: Transport[]) {
  const isSent = (id: Key) => sent.some(({ machineIds }) => machineIds.includes(id))
  return carrierOrdersOf(notice.id).flatMap(({ code, machineIds }) => {
    const waiting = machineIds.filter((id) => !isSent(id))
    if (!sent.length || !waiting.length) return []
    return {
      transportWorkOrderCode: code,
      status: 'PENDING',
      vehicleInfo: { licensePlate: '还未派车' },
      transportDeviceList: loadOf(notice, waiting),
    }
  })
}

/** The stages in which the machines are on their way or have arrived. */
const hasLeft: Partial<Record<NoticeStage, boolean>> = { transport: true, confirm: true, done: true }

export const groupOf = (notice: Notice, delivery: Delivery) => ({
  ...progressOf(notice, delivery, notice.machineIds),
  status: delivery.confirmation
    ? 'FINISHED'
    : isAllInspected(notice, notice.machineIds)
      ? 'CHECKED'
      : 'PROCESSING',
  noticeTicketDevices: loadOf(notice, notice.machineIds),
})

/** Uploaded files lie in the storage, the platform's own have an address. */
export const shown = (file: FileRecord, call: Caller): FileRecord => {
  const url = file.url ?? ''
  return { ...file, url: /^(\/|https?:)/.test(url) ? call.address(url) : call.address(signedLink(url)) }
}

/** The same for photos, of which only that is kept. */
export const photoFiles = (photos: string[], caller: Caller) =>
  photos.map((url) =>
    shown({ url, fileName: url.split('/').at(-1), extension: url.split('.').at(-1) }, caller),
  )

const ways = { 1: '在线签', 2: '线下签', 3: '无需签署' }
const reasons = { 1: '款项结清', 2: '其他' }

/** How the customer has confirmed a delivery. */
export function confirmRecord(notice: Notice, delivery: Delivery, call: Call) {
  if (!delivery.confirmation) return undefined
  const { type, reason, remark, files } = delivery.confirmation
  const held = isSignedByVehicle(notice) ? [delivery] : []
  return {
    status: 90,
    confirmType: type,
    confirmTypeDesc: ways[type],
    confirmSubTypeDesc: reason && reasons[reason],
    remark,
    confirmFileList:
      type === 3 || files.length
        ? files.map((file) => shown(file, call))
        : [confirmationPaper(call, notice, held, true)],
  }
}

function deliveryRecord(notice: Notice, delivery: Delivery, call: Call): NoticeDelivery {
  const { id, transportId, delivererName } = delivery
  return {
    ticketId: transportId ?? id,
    ticketType: transportId ? 'TRANSPORT_WORK_ORDER' : 'NOTICE_TICKET',
    deliveryOrderId: id,
    delivererName,
    enterTrainerVOList: trainees
      .all()
      .filter(({ deliveryId }) => deliveryId === id)
      .map(({ id: traineeId, name, idCardNo, operationNo }) => ({
        id: traineeId,
        name,
        idCardNo,
        operationNo,
      })),
    confirmOrder: confirmRecord(notice, delivery, call),
  }
}

export const cancelRemarkOf = ({ kind, cancelled }: Notice) =>
  cancelled &&
  [...cancelled.reasons.map((code) => cancelReasons[kind][code]), cancelled.other].filter(Boolean).join('，')

const opsOf = ({ kind, stage }: Notice) => [
  ...(stage === 'confirm' ? ['OP_SIGN_NOTICE'] : []),
  ...(kind === 'ENTER_NOTICE' && hasLeft[stage] ? ['OP_VIEW_EXIT_WAREHOUSE_DEVICE'] : []),
]

/** An entry or exit notice as the store's staff get it. */
export function noticeRecord(notice: Notice, call: Call): NoticeTicket {
  const { id, kind, stage, time, leavingTime, logisticsMethod } = notice
  const { order, project, sales, people, receiver } = partiesOf(notice)
  const vehicles = transportsOf(id)
  const isCarried = logisticsMethod === 1
  const held = isCarried ? vehicles.map((vehicle) => deliveryOf(notice, vehicle.id)) : [deliveryOf(notice)]
  return {
    noticeId: id,
    noticeType: kind,
    noticeStatus: statuses[stage],
    noticeStatusDesc: labelOf(NOTICE_STATUS, statuses[stage]),
    cancelRemark: cancelRemarkOf(notice),
    customerOrderId: order.id,
    orderCode: `DD${order.id}`,
    merchantCustomerId: order.customerId,
    projectName: project.name,
    // The notice's own screen shows this member alone.
    projectAddress: { ...project.place, address: project.place.fullAddress },
    constructionReceiver: receiver,
    partyBAuthorizers: people,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    ...(kind === 'ENTER_NOTICE'
      ? { estimatedEnterTime: time }
      : { estimatedExitTime: leavingTime ?? time, releaseTime: time }),
    logisticsMethods: logisticsMethod,
    driverDelivery: notice.byDriver ?? false,
    transportId: carrierOrdersOf(id)[0]?.id,
    // The warehouse's ticket for the machines that go out, as soon as they are chosen.
    warehouseTicketId: notice.machineIds.length ? `CK${id}` : undefined,
    canUpdateLeaseTime: stage !== 'done' && held.some(({ leaseTime }) => Boolean(leaseTime)),
    enterSiteRequirementNote: notice.remark,
    enterDeviceList: requirementsOf(notice),
    transportWorkOrderList: isCarried
      ? [...vehicles.map((vehicle) => vehicleOf(notice, vehicle)), ...waitingLoads(notice, vehicles)]
      : [],
    noticeTicketOrderDevices:
      isCarried || !hasLeft[stage] ? [] : held.map((delivery) => groupOf(notice, delivery)),
    deliveryOrderDetailVOList: held.map((delivery) => deliveryRecord(notice, delivery, call)),
    ops: opsOf(notice),
    buttons: noticeButtons(notice),
  }
}
