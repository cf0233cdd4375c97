import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import { hasLeftSite, labelsOf, noticeOf, requirementsOf } from '../business/notices/noticeRecord'
import { awaitsMachines, isFaulty, takeIn } from '../business/machines/warehouseMoves'
import { yardOf } from '../business/machines/yards'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { signedLink } from '../platform/storage'
import { Refusal } from '../refusal'
import { arrivalsOf, hasArrived } from '../records/arrivals'
import { inspectionOf, inspections } from '../records/inspections'
import { machines, spuOf, type Machine } from '../records/machines'
import { models } from '../records/models'
import type { Notice } from '../records/notices'
import type { Key } from '../store'

const { enterExitNotice } = Apis.order

const modelOf = ({ modelId }: Machine) => models.get(modelId)

/** What has nothing to be looked over is signed for as it is. */
const needsInspection = (machine: Machine) => !['forklift', 'generator'].includes(modelOf(machine).shape)

/** The machines by the type that the customer rented. */
const groupsOf = (notice: Notice, machineIds: Key[]) =>
  requirementsOf(notice).flatMap(({ customerSellItemId, customerSellItemName }) => {
    const own = machineIds.filter((id) => spuOf(id) === customerSellItemId).map((id) => machines.get(id))
    return own.length ? [{ sellItemId: customerSellItemId, sellItemName: customerSellItemName, own }] : []
  })

on(Apis.common.template, (call) => {
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  return { templateId: needsInspection(machine) ? modelOf(machine).categoryId : 0 }
})

on(enterExitNotice.getAllWaitEnterWarehouseDevices, (call) => {
  const notice = noticeOf(call, 'ticketId')
  const { id: noticeId, machineIds } = notice
  const yards = new Set(machineIds.map((id) => yardOf(machines.get(id))))
  return {
    ticketId: noticeId,
    totalCount: machineIds.length,
    signCount: machineIds.filter((id) => hasArrived(noticeId, id)).length,
    ticketRequireDeviceObj: groupsOf(notice, machineIds).map(({ own, ...group }) => ({
      ...group,
      requireCount: own.length,
      list: own.map((machine) => {
        const { id, selfNo } = machine
        const inspection = inspectionOf('warehousing', noticeId, id)
        return {
          ...labelsOf(machine),
          selfNo: yards.size > 1 ? `${selfNo}（${yardOf(machine).name}）` : selfNo,
          deviceNo: selfNo,
          ticketDeviceStatus: hasArrived(noticeId, id) ? 'ALREADY_ENTER_WAREHOUSE' : 'WAIT_ENTER_WAREHOUSE',
          checkRecordId: inspection?.id ?? 0,
          needReorganize: isFaulty(notice, id),
        }
      }),
    })),
  }
})

/** The machines that a sign-for names, whatever groups they stand in. */
function sentMachines(call: Call<'wareHouseTicketDevices'>, notice: Notice) {
  const groups = Array.isArray(call.data.wareHouseTicketDevices) ? call.data.wareHouseTicketDevices : []
  const rows = groups
    .filter(isRecord)
    .flatMap(({ deviceInstances }) => (Array.isArray(deviceInstances) ? deviceInstances : []))
    .filter(isRecord)
  return [...new Set(rows.map(({ deviceInstanceId }) => String(deviceInstanceId)))].map((sent) => {
    const id = notice.machineIds.find((machineId) => machineId === sent)
    if (!id) throw new Refusal(400, '当前要签收设备与需求不符')
    return machines.get(id)
  })
}

on(enterExitNotice.signDevices, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  if (!awaitsMachines(notice)) throw new Refusal(400, '设备还未离场或已全部入库，不能签收')
  const arriving = sentMachines(call, notice).filter(({ id }) => !hasArrived(notice.id, id))
  if (!arriving.length) throw new Refusal(400, '没有待签收的设备')
  const still = arriving.find(({ id }) => !hasLeftSite(notice, id))
  if (still) throw new Refusal(400, `设备${still.selfNo}还未离场，不能签收`)
  const unseen = arriving.find(
    (machine) => needsInspection(machine) && !inspectionOf('warehousing', notice.id, machine.id),
  )
  if (unseen) throw new Refusal(400, `设备${unseen.selfNo}还未验机，不能签收`)
  takeIn(
    notice,
    arriving.map(({ id }) => id),
    call.account.name,
  )
  return true
})

on(enterExitNotice.deleteSignDevice, (call) => {
  const notice = noticeOf(call, 'ticketId')
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  if (hasArrived(notice.id, machine.id)) throw new Refusal(400, '设备已签收入库，不能删除')
  for (const row of call.list(inspections)) {
    const { kind, noticeId, machineId } = row
    if (kind === 'warehousing' && noticeId === notice.id && machineId === machine.id) inspections.remove(row)
  }
  return true
})

on(enterExitNotice.getEnterWarehouseSignDetail, (call) => {
  const notice = noticeOf(call, 'ticketId')
  return arrivalsOf(notice.id).map(({ id, machineIds }) => ({
    id,
    batchRecords: groupsOf(notice, machineIds).map(({ own, ...group }) => ({
      ...group,
      sellItemImg: call.address(picture.machine(modelOf(own[0]!).shape)),
      requireCount: own.length,
      list: own.map(({ selfNo }) => ({ deviceNo: selfNo })),
    })),
    batchImgs: machineIds
      .flatMap((machineId) => inspectionOf('warehousing', notice.id, machineId)?.photos ?? [])
      .map((key) => ({ url: call.address(signedLink(key)) })),
  }))
})
