import { Apis } from '@/services/apis'
import type { OutboundSpuEntry } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { labelsOf, noticeOf, requirementsOf, yardsText } from '../business/notices/noticeRecord'
import { plannedFor, swapMachines } from '../business/notices/swapMachine'
import { sendOut } from '../business/machines/warehouseMoves'
import { hindranceOf, yardOf } from '../business/machines/yards'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { inspectionOf, inspections } from '../records/inspections'
import { machines, spuOf, type Machine } from '../records/machines'
import { models, skuOf } from '../records/models'
import { notices, type Notice } from '../records/notices'
import type { Key } from '../store'

const isLookedOver = (notice: Notice, id: Key) => Boolean(inspectionOf('outbound', notice.id, id))

/** Whether a machine is free in the warehouse, or was reserved for this notice. */
const mayGoOut = (notice: Notice, { id, status }: Machine) =>
  notice.machineIds.includes(id)
    ? status === 'readyDepart' || isLookedOver(notice, id)
    : status === 'leaveUnused'

/** Drivers may have fetched some machines before the warehouse was done with the rest. */
const fetchedOf = ({ stage, machineIds }: Notice) =>
  stage === 'outbound' ? machineIds.filter((id) => machines.get(id).status !== 'readyDepart') : []

/** How many machines of each type the keeper's list has to hold: what he had looked over before it went is on it. */
function linesLeft(notice: Notice) {
  const fetched = fetchedOf(notice)
    .filter((id) => !isLookedOver(notice, id))
    .map(spuOf)
  return notice.lines.flatMap((line) => {
    let { num } = line
    for (; num && fetched.includes(line.spuId); num--) fetched.splice(fetched.indexOf(line.spuId), 1)
    return num ? { ...line, num } : []
  })
}

on(Apis.enter.notice.getNoticeDeviceRequirements, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  return requirementsOf({ ...notice, lines: linesLeft(notice) }).map((line) => {
    const yards = yardsText(notice, line.customerSellItemId)
    return yards ? { ...line, customerSellItemName: `${line.customerSellItemName}（${yards}）` } : line
  })
})

on(Apis.order.stock.check, (call) => {
  const notice = noticeOf(call, 'noticeId')
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  const isWanted = notice.lines.some(({ spuId }) => spuId === spuOf(machine.id))
  const checkFlag = notice.stage === 'outbound' && isWanted && mayGoOut(notice, machine)
  if (checkFlag && !notice.machineIds.includes(machine.id)) plannedFor(notice, machine.id)
  return {
    checkFlag,
    lendingDevice: machine.isLent ?? false,
  }
})

on(Apis.common.spu.matchSPU, (call) => {
  const machine = call.record(machines, 'deviceInstanceId', '设备不存在')
  const { id, spuId, name } = models.get(machine.modelId)
  return { firstSpuId: spuId, secondSpuId: id, secondSpuName: name }
})

/** The machines that were picked for a type. */
function pickedFor(call: Call<'deviceInfos'>, notice: Notice, spuId: Key) {
  const sent = Array.isArray(call.data.deviceInfos) ? call.data.deviceInfos.filter(isRecord) : []
  const rows = sent
    .filter((entry) => String(entry.spuId) === spuId)
    .flatMap(({ deviceInstanceInfos }) => (Array.isArray(deviceInstanceInfos) ? deviceInstanceInfos : []))
    .filter(isRecord)
  return rows.map(({ deviceInstanceId, checkRecordId }) => {
    const machine = call.find(machines, String(deviceInstanceId))
    if (!machine || spuOf(machine.id) !== spuId)
      throw new Refusal(400, '出库设备与需求不符，请移除后重新选择')
    if (!mayGoOut(notice, machine)) {
      throw new Refusal(400, `设备${machine.selfNo}${hindranceOf(machine)}，请移除后重新选择`)
    }
    if (!machine.isLent && !call.find(inspections, String(checkRecordId))) {
      throw new Refusal(400, `设备${machine.selfNo}还未验机，请移除后重新选择`)
    }
    return machine.id
  })
}

on(Apis.order.stock.completeOutWarehouse, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  if (notice.stage !== 'outbound') throw new Refusal(400, '该通知单已出库，请勿重复操作')
  const wanted = new Map<Key, number>()
  for (const { spuId, num } of linesLeft(notice)) wanted.set(spuId, (wanted.get(spuId) ?? 0) + num)
  const picked = [...wanted].flatMap(([spuId, num]) => {
    const ids = [...new Set(pickedFor(call, notice, spuId))]
    if (ids.length !== num) throw new Refusal(400, '出库设备数量与需求不符')
    return ids
  })
  sendOut(notice, [...new Set([...fetchedOf(notice), ...picked])])
  return true
})

on(Apis.order.stock.newListV3, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const isOut = notice.stage === 'transport' || notice.stage === 'confirm' || notice.stage === 'done'
  const out = isOut ? notice.machineIds.map((id) => machines.get(id)) : []
  const lines = requirementsOf(notice)
  const sections = [...new Set(out.map(yardOf))].map((yard) => {
    const { name, place } = yard
    const own = out.filter((machine) => yardOf(machine) === yard)
    return {
      existLocationVO: { locationName: name, areaAddressModel: place },
      spuObjList: lines.flatMap(({ customerSellItemId, customerSellItemName, refitStoppers }) => {
        const found = own.filter((machine) => spuOf(machine.id) === customerSellItemId)
        if (!found.length) return []
        return {
          sellItemId: customerSellItemId,
          sellItemName: customerSellItemName,
          requireCount: found.length,
          retrofitItemsVOList: refitStoppers,
          deviceInstanceObjList: found.map((machine) => {
            const inspection = inspectionOf('outbound', notice.id, machine.id)
            return {
              ...labelsOf(machine),
              checkRecordId: inspection?.id,
              abNormalItemCount: inspection?.faults.length ?? 0,
            }
          }),
        }
      }),
    }
  })
  return {
    totalDevice: out.length,
    lendingTotalDevice: out.filter(({ isLent }) => isLent).length,
    ticketRequireDeviceObjList: sections,
  }
})

on(Apis.order.stock.lendDevicePage, (call) => {
  const [spuId, skuId, locationId] = (['firstSpuId', 'skuId', 'locationId'] as const).map((name) =>
    call.need(name),
  )
  const free = call
    .list(machines)
    .filter(
      (machine) =>
        machine.isLent &&
        machine.status === 'leaveUnused' &&
        yardOf(machine).id === locationId &&
        spuOf(machine.id) === spuId &&
        (machine.modelId === skuId || skuOf(machine.modelId) === skuId),
    )
  return call.page(
    free.map(({ id, selfNo, qrcodeNo, factoryNo }) => ({
      deviceInstanceId: id,
      selfNo,
      qrcodeNo,
      factoryNo,
      signatoryFlag: false,
    })),
  )
})

/** Each chosen one is kept for the notice whose ticket it is, in place of one of the store's own. */
on(Apis.order.stock.chooseLendDevice, (call) => {
  const notice = call.find(notices, call.need('ticketId').replace(/^CK/, ''))
  if (notice?.stage !== 'outbound') throw new Refusal(404, '出库单不存在')
  const rows = call.data.deviceCheckRecordObjList as
    (OutboundSpuEntry['deviceInstances'] & object) | undefined
  const planned = notice.machineIds.filter((id) => {
    const { isLent, status } = machines.get(id)
    return !isLent && status === 'readyDepart'
  })
  const chosen = listOf(rows).map(({ deviceInstanceId }) => {
    const machine = call.find(machines, deviceInstanceId)
    if (!machine?.isLent || machine.status !== 'leaveUnused') {
      throw new Refusal(400, '所选设备已被占用，请重新选择')
    }
    if (!planned.some((id) => spuOf(id) === spuOf(machine.id))) {
      throw new Refusal(400, '所选设备超出需求，请重新选择')
    }
    const own = plannedFor(notice, machine.id, planned)
    planned.splice(planned.indexOf(own), 1)
    return [own, machine.id] as const
  })
  swapMachines(notice, chosen)
  return true
})
