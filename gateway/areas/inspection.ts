import { Apis } from '@/services/apis'
import type { ExitCheckLine, InspectionPhoto, TransportDetail } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { feesIn, inspect, inspectedOf, stayingFor } from '../business/notices/inspecting'
import { machinesAtHand } from '../business/machines/machinesAtHand'
import { groupOf, noticeOf, requirementsOf, vehicleOf } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { signedLink } from '../platform/storage'
import { Refusal } from '../refusal'
import { deliveryOf } from '../records/deliveries'
import { feeTypes, inspectionOf, type Inspection, type InspectionKind } from '../records/inspections'
import { machines, spuOf } from '../records/machines'
import { notices, type Notice } from '../records/notices'
import { transports, transportsOf, type Transport } from '../records/transports'
import type { Key } from '../store'

const { enter, exit } = Apis.inspection

on(enter.getFeeType, () =>
  Object.entries(feeTypes).map(([feeType, feeTypeDesc]) => ({ feeType, feeTypeDesc })),
)

function transportDetail(notice: Notice, vehicles: Transport[]): TransportDetail {
  const rows = vehicles.map((vehicle) => vehicleOf(notice, vehicle))
  return {
    transportWorkOrderList: rows,
    totalTransportCount: rows.length,
    finishedTransportCount: rows.filter(({ status }) => status === 'FINISHED').length,
  }
}

on(enter.transportDetail, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  return transportDetail(notice, transportsOf(notice.id))
})

/** What one vehicle moves. */
const workOrderOf = (call: Call<'transportWorkOrderId'>) =>
  call.record(transports, 'transportWorkOrderId', '运输工单不存在')

on(enter.driverDeviceCheckList, (call) => {
  const vehicle = workOrderOf(call)
  return transportDetail(notices.get(vehicle.noticeId), [vehicle])
})

on(enter.getNoticeDeviceDetail, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  return { noticeTicketOrderDevices: [groupOf(notice, deliveryOf(notice))] }
})

/** The machine that a field names, among those that the caller may look up. */
function machineOf(call: Call<'deviceInstanceId'>) {
  const id = call.need('deviceInstanceId')
  const machine = machinesAtHand(call).find((row) => row.id === id)
  if (!machine) throw new Refusal(404, '设备不存在')
  return machine
}

/** A vehicle's own machines are inspected with it, all others with their notice. */
on(enter.check, (call) => {
  const notice = noticeOf(call, 'noticeId')
  const { id } = machineOf(call)
  const expected = call.text('transportWorkOrderId') ? workOrderOf(call).machineIds : notice.machineIds
  const outbound = inspectionOf('outbound', notice.id, id)
  return { checkFlag: notice.machineIds.includes(id) && expected.includes(id), checkRecordId: outbound?.id }
})

on(exit.checkDeviceBelongTicket, (call) => {
  const [notice, machine] = [noticeOf(call, 'noticeId'), machineOf(call)]
  return { checkFlag: notice.machineIds.includes(machine.id) || Boolean(stayingFor(notice, machine)) }
})

/** What is to leave, each type with the machines that were looked over. */
function exitLines(notice: Notice, among: Key[]): ExitCheckLine[] {
  const inspected = inspectedOf(notice).filter((id) => among.includes(id))
  const isOf = (spuId: Key) => (id: Key) => spuOf(id) === spuId
  return requirementsOf(notice).flatMap(({ customerSellItemId: sellItemId, customerSellItemName, count }) => {
    const own = inspected.filter(isOf(sellItemId))
    const isWhole = among.length === notice.machineIds.length
    const requireCount = isWhole ? count : among.filter(isOf(sellItemId)).length
    if (!requireCount) return []
    return {
      sellItemId,
      sellItemName: customerSellItemName,
      requireCount,
      checkCount: own.length,
      list: own.map((id) => {
        const { selfNo, qrcodeNo, factoryNo } = machines.get(id)
        return {
          deviceInstanceId: id,
          deviceNo: selfNo,
          selfNo,
          qrcodeNo,
          factoryNo,
          sellItemId,
          status: 'CHECK',
          exitCheckResultErrNum: inspectionOf('exit', notice.id, id)?.faults.length ?? 0,
        }
      }),
    }
  })
}

on(exit.deviceCheckList, (call) => {
  const notice = noticeOf(call, 'noticeId')
  return exitLines(notice, notice.machineIds)
})

on(exit.driverDeviceCheckList, (call) => {
  const vehicle = workOrderOf(call)
  return exitLines(notices.get(vehicle.noticeId), vehicle.machineIds)
})

/** Photos that were stored before come back with the key as their id. */
const photosIn = (sent: unknown) =>
  Array.isArray(sent) ? sent.filter(isRecord).map(({ fileId, url }) => String(fileId ?? url ?? '')) : []

const photoRecord =
  (call: Call) =>
  (key: string): InspectionPhoto => ({
    fileId: key,
    fileName: key.split('/').at(-1),
    extension: key.split('.').at(-1),
    url: call.address(signedLink(key)),
  })

const findingsIn = <Name extends string>({ data }: Call<Name>, photos: Name, fees: Name) => ({
  photos: photosIn(data[photos]),
  fees: feesIn(data[fees]),
})

/** What was found at a machine of a notice. */
function inspectionIn(call: Call<'noticeTicketId' | 'deviceInstanceId'>, kind: InspectionKind): Inspection {
  const record = inspectionOf(kind, noticeOf(call, 'noticeTicketId').id, machineOf(call).id)
  if (!record) throw new Refusal(404, '该设备还没有验机记录')
  return record
}

function finish(
  call: Call<'noticeTicketId' | 'remark' | 'deviceInstanceId'>,
  kind: InspectionKind,
  findings: ReturnType<typeof findingsIn>,
) {
  const step = { kind, noticeId: noticeOf(call, 'noticeTicketId').id, machine: machineOf(call) }
  inspect(call, step, { ...findings, faults: [], remark: call.text('remark') })
  return null
}

const change = (
  call: Call<'noticeTicketId' | 'remark' | 'deviceInstanceId'>,
  kind: InspectionKind,
  findings: ReturnType<typeof findingsIn>,
) => {
  const record = inspectionIn(call, kind)
  if (noticeOf(call, 'noticeTicketId').stage === 'done')
    throw new Refusal(400, '客户已确认，不可修改验机信息')
  Object.assign(record, findings, { remark: call.text('remark') })
  return null
}

on(enter.detail, (call) => {
  const { photos, fees, remark } = inspectionIn(call, 'enter')
  return { checkImages: photos.map(photoRecord(call)), extraFeeList: fees, remark }
})
on(enter.finishCheck, (call) => finish(call, 'enter', findingsIn(call, 'checkImages', 'extraFeeList')))
on(enter.edit, (call) => change(call, 'enter', findingsIn(call, 'checkImages', 'extraFeeList')))

on(exit.detail, (call) => {
  const { photos, fees, remark } = inspectionIn(call, 'exit')
  const { stage } = noticeOf(call, 'noticeTicketId')
  const isExit = stage === 'confirm' || stage === 'done'
  return { files: photos.map(photoRecord(call)), feeItems: fees, remark, isExit }
})
on(exit.finishCheck, (call) => finish(call, 'exit', findingsIn(call, 'files', 'feeItems')))
on(exit.edit, (call) => change(call, 'exit', findingsIn(call, 'files', 'feeItems')))
