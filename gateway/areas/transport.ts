import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import {
  awaitsVehicle,
  complaintOf,
  hasGone,
  loadableOn,
  transportRecord,
} from '../business/transport/carriage'
import { noteAway } from '../business/machines/warehouseMoves'
import { transportCounts } from '../business/transport/carrierWork'
import { stopOf, stopsOf, routeOf } from '../business/transport/stops'
import { takeOver } from '../business/notices/swapMachine'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { hasArrived } from '../records/arrivals'
import { deliveryOf } from '../records/deliveries'
import { machines, spuOf, type MachineStatus } from '../records/machines'
import { notices, type Notice, type NoticeKind } from '../records/notices'
import { carrierOrders, transports, transportsOf, type Transport } from '../records/transports'
import type { Key } from '../store'
import { now } from '../time'

on(Apis.transport.statistics, transportCounts)

const transportOf = (call: Call<'transportWorkOrderId'>) =>
  call.record(transports, 'transportWorkOrderId', '运输工单不存在')

/** The vehicle that a driver loads, unless nobody waits for it any more. */
function loadingOf(call: Call<'transportWorkOrderId'>, refusal: string) {
  const transport = transportOf(call)
  const notice = notices.get(transport.noticeId)
  const complaint = complaintOf(notice, transport)
  if (complaint || transport.stage !== 'ARRIVE_LOAD_CLOCKED') throw new Refusal(400, complaint || refusal)
  return { transport, notice }
}

on(Apis.delivery.enter.detail, (call) => transportRecord(transportOf(call), call))

/** Where the driver clocks in, and how far his vehicle is then. */
const clocks = {
  LOADING_CLOCK: { from: 'PENDING', to: 'ARRIVE_LOAD_CLOCKED' },
  UNLOADING_CLOCK: { from: 'ARRIVE_LOAD_LOADED', to: 'ARRIVE_UNLOAD_CLOCKED' },
} as const

function noteArrival(notice: Notice, transport: Transport) {
  deliveryOf(notice, transport.id).arrivedAt ??= now()
  carrierOrders.update(carrierOrders.get(transport.carrierOrderId), { status: 'ONE_ARRIVE_UNLOADING' })
  if (notice.kind === 'EXIT_NOTICE') return
  // A driver may clock in late, when the customer has already taken over some machines: those stay as they are.
  const brought = transport.machineIds
    .map((id) => machines.get(id))
    .filter(({ status }) => status === 'depart')
  for (const machine of brought) machines.update(machine, { status: 'delivered' })
}

on(Apis.delivery.enter.driverClock, (call) => {
  const transport = transportOf(call)
  const type = call.need('clockType')
  if (type !== 'LOADING_CLOCK' && type !== 'UNLOADING_CLOCK') throw new Refusal(400, '打卡类型有误')
  if (!Number(call.need('lat')) || !Number(call.need('lng'))) throw new Refusal(400, '定位有误，请重试')
  const { from, to } = clocks[type]
  const notice = notices.get(transport.noticeId)
  const complaint = complaintOf(notice, transport)
  if (complaint) return { result: false, info: complaint }
  if (transport.stage !== from) return { result: false, info: '该步骤已完成，请勿重复打卡' }
  if (type === 'LOADING_CLOCK') {
    const { addressTitle } = routeOf(transport).loadingInfo.loadingAddress
    const shown = call.text('addressTitle')
    // The phone may still show where the machines stood when it was last looked at.
    if (shown && shown !== addressTitle) {
      return { result: false, info: `装车地已改为${addressTitle}，请核对后前往` }
    }
    transports.update(transport, { stops: stopsOf(transport) })
  }
  transports.update(transport, { stage: to })
  if (type === 'UNLOADING_CLOCK') noteArrival(notice, transport)
  return { result: true }
})

on(Apis.delivery.enter.loadVerify, (call) => {
  const { transport, notice } = loadingOf(call, '当前状态不可装车')
  const sent = call.need('deviceInstanceId')
  const machineId = notice.machineIds.find((id) => id === sent)
  const spuId = machineId && spuOf(machineId)
  const isHere = (id: Key) =>
    notice.kind === 'EXIT_NOTICE' || stopsOf(transport).some(({ name }) => name === stopOf(notice, id).name)
  if (!machineId || !isHere(machineId) || !transport.machineIds.some((id) => spuOf(id) === spuId)) {
    throw new Refusal(400, '该设备不在本车装车清单中')
  }
  if (hasGone(notice, machineId)) throw new Refusal(400, '该设备已装上其他车辆')
  const scanned = transportsOf(notice.id).flatMap(({ scannedIds = [] }) => scannedIds)
  // Drivers take machines off again without a word: what was scanned is settled only as a lorry leaves.
  if (![...transport.machineIds, ...scanned].includes(machineId)) {
    takeOver(transport, machineId, (id) => scanned.includes(id))
  }
  transports.update(transport, { scannedIds: [...new Set([...(transport.scannedIds ?? []), machineId])] })
  return {
    deviceCode: machines.get(machineId).selfNo,
    deviceCustomerSellitemId: spuId,
    deviceInstanceId: machineId,
  }
})

const onTheRoad: Record<NoticeKind, MachineStatus> = { ENTER_NOTICE: 'depart', EXIT_NOTICE: 'exited' }

/** What has left the yard is on its way; once the last vehicle is gone, the warehouse has nothing more to do. */
function sendOff(notice: Notice, machineIds: Key[]) {
  const isGone = (id: Key) =>
    notice.kind === 'EXIT_NOTICE' ? hasArrived(notice.id, id) : machines.get(id).status !== 'readyDepart'
  for (const id of machineIds.filter((one) => !isGone(one))) {
    noteAway(notice, machines.get(id), onTheRoad[notice.kind])
  }
  if (notice.stage === 'outbound' && !notice.machineIds.some((id) => awaitsVehicle(notice, id))) {
    notices.update(notice, { stage: 'transport' })
  }
}

on(Apis.delivery.enter.launch, (call) => {
  const { transport, notice } = loadingOf(call, '该车辆已发车，请勿重复操作')
  const photos = call.texts('photoUrls')
  if (!photos.length) throw new Refusal(400, '请先拍摄装车照片')
  const rows = Array.isArray(call.data.deviceInstances) ? call.data.deviceInstances.filter(isRecord) : []
  const sent = new Set(rows.map(({ deviceInstanceId }) => String(deviceInstanceId)))
  const loaded = loadableOn(transport).filter((id) => sent.has(id))
  const replaced = (transport.scannedIds ?? []).filter(
    (id) => sent.has(id) && !notice.machineIds.includes(id),
  )
  if (replaced.length) {
    const numbers = replaced.map((id) => machines.get(id).selfNo).join('、')
    throw new Refusal(400, `${numbers}不在装车清单中，请卸下`)
  }
  const typesOf = (ids: Key[]) => ids.map(spuOf).toSorted().join()
  if (loaded.length !== sent.size || typesOf(loaded) !== typesOf(transport.machineIds)) {
    throw new Refusal(400, '装车设备与装车清单不符，请重新扫码')
  }
  for (const id of loaded) {
    if (!transport.machineIds.includes(id)) takeOver(transport, id, (planned) => loaded.includes(planned))
  }
  transports.update(transport, { stage: 'ARRIVE_LOAD_LOADED', photos, scannedIds: loaded })
  // Nobody pays for a machine that has left, whether it was looked over or not.
  if (notice.kind === 'EXIT_NOTICE') deliveryOf(notice, transport.id).leaseTime ??= now()
  sendOff(notice, loaded)
  return true
})
