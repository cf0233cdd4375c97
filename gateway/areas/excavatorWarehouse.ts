import { Apis } from '@/services/apis'
import { excavatorRow, modelsOn, moverOf } from '../business/notices/excavatorRecord'
import { processOf } from '../business/notices/excavatorSteps'
import { noticeOf, partiesOf } from '../business/notices/noticeRecord'
import { tagsWith } from '../business/orders/agreement'
import { returningOf } from '../business/machines/warehouseMoves'
import { on } from '../endpoints'
import { hasArrived } from '../records/arrivals'
import { inspectionOf } from '../records/inspections'
import { machines, type Machine } from '../records/machines'
import { models, skuOf } from '../records/models'
import { notices, type Notice } from '../records/notices'
import { orders } from '../records/orders'

const { enter } = Apis.excavator

on(enter.list, (call) => {
  const [keyword, codes, orderIds] = [
    call.text('keyword').toUpperCase(),
    call.texts('processCodes'),
    call.texts('orderIds'),
  ]
  const found = call.list(notices).filter((notice) => {
    const { kind, orderId, machineIds } = notice
    const { projectName, lesseeSignSubjectName, lesseeSignerName } = rowOf(notice)
    const numbers = machineIds.flatMap((id) => [machines.get(id).selfNo, machines.get(id).factoryNo])
    const names = [projectName, lesseeSignSubjectName, lesseeSignerName, ...numbers]
    return (
      kind === 'ENTER_NOTICE' &&
      (!codes.length || codes.includes(String(processOf(notice)[0]))) &&
      (!orderIds.length || orderIds.includes(orderId)) &&
      names.some((name) => name?.toUpperCase().includes(keyword))
    )
  })
  const page = call.page(found.toSorted((one, other) => other.time.localeCompare(one.time)))
  return {
    ...page,
    records: page.records.map((notice) => ({
      ...rowOf(notice),
      deliveryDate: notice.time,
      enterDeviceList: modelsOn(notice, call),
    })),
  }
})

const rowOf = (notice: Notice) => excavatorRow(notice, partiesOf(notice).project.name)

const nameOf = ({ modelId }: Machine) => models.get(modelId).machineType

on(enter.outDevice, (call) => {
  const notice = noticeOf(call, 'enterNoticeId')
  const isOpen = notice.stage === 'outbound'
  return {
    ticketId: `CK${notice.id}`,
    merchantId: notice.merchantId,
    ticketRequireDeviceObj: notice.machineIds.map((id) => {
      const machine = machines.get(id)
      const inspection = inspectionOf('outbound', notice.id, id)
      const mover = moverOf(notice, id)
      return {
        deviceInstanceId: id,
        skuId: skuOf(machine.modelId),
        skuName: nameOf(machine),
        skuTags: tagsWith(orders.get(notice.orderId), notice, id),
        factoryNo: machine.factoryNo,
        coordinationCode: machine.isLent ? 2 : 1,
        ticketDeviceStatus: isOpen && !inspection ? 1 : 2,
        ticketDeviceStatusDesc: isOpen ? '待出库' : '已出库',
        hasChecked: Boolean(inspection),
        abnormalNum: inspection?.faults.length ?? 0,
        checkRecordId: inspection?.id ?? 0,
        logisticsCarNo: mover?.plate,
        driverName: mover?.driver,
        driverPhone: mover?.phone,
      }
    }),
  }
})

/** The call names no notice, so any entry that waits for the machine counts. */
on(enter.checkDevice, (call) => {
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  const isExpected = call
    .list(notices)
    .some(
      ({ kind, stage, machineIds }) =>
        kind === 'ENTER_NOTICE' && stage === 'outbound' && machineIds.includes(machine.id),
    )
  return { checkFlag: isExpected, templateId: models.get(machine.modelId).categoryId }
})

on(Apis.order.enterExitNotice.getEnterWarehouseDevices, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  return returningOf(notice).map((id) => {
    const machine = machines.get(id)
    const inspection = inspectionOf('warehousing', notice.id, id)
    const mover = moverOf(notice, id)
    return {
      deviceInstanceId: id,
      skuName: nameOf(machine),
      tags: tagsWith(orders.get(notice.orderId), notice, id),
      ticketDeviceStatusDesc: hasArrived(notice.id, id) ? '已入库' : '待入库',
      checkRecordId: inspection?.id ?? 0,
      abNormalItemCount: inspection?.faults.length ?? 0,
      factoryNo: machine.factoryNo,
      isCoordination: machine.isLent ?? false,
      licensePlate: mover?.plate,
      driverName: mover?.driver,
      driverPhone: mover?.phone,
    }
  })
})
