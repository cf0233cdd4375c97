import { Apis } from '@/services/apis'
import type { ServiceTicket } from '@/services/apis/types'
import { FULFILLMENT_STATUS, labelOf, REPAIR_STATUS } from '@/services/constants'
import { isOver, leasesOf, type Lease } from '../business/notices/leases'
import { on, type Call } from '../endpoints'
import { picture } from '../platform/pictures'
import { damages } from '../records/damages'
import { machines } from '../records/machines'
import { models } from '../records/models'
import { orders } from '../records/orders'
import { projects } from '../records/projects'
import { isOpen, repairs } from '../records/repairs'

const { IN_SERVICE, EXITED } = FULFILLMENT_STATUS

const stays = (call: Call, areOver: boolean) =>
  call
    .list(orders)
    .flatMap(leasesOf)
    .filter((lease) => isOver(lease) === areOver)

const newestFirst = (one: Lease, other: Lease) => other.begin.localeCompare(one.begin)

/** What has to be mended or paid for now. */
function openTicket(call: Call, { machineId, order, exit }: Lease): ServiceTicket['repairDamageInfo'] {
  const damage = call
    .list(damages)
    .find((row) => exit && row.noticeId === exit.id && row.machineId === machineId)
  if (damage && damage.amount === undefined) {
    return { id: damage.id, type: 'DAMAGE', text: '退场设备待定损', statusDesc: '待定损' }
  }
  const repair = call
    .list(repairs)
    .find((row) => row.machineId === machineId && row.orderId === order.id && isOpen(row))
  if (!repair) return undefined
  const { id, report, status } = repair
  return {
    id,
    type: 'REPAIR',
    text: `${report.faults.join('、')}：${report.remark}`,
    statusDesc: labelOf(REPAIR_STATUS, status),
  }
}

function ticketOf(call: Call, lease: Lease): ServiceTicket {
  const { machineId, order, entry, begin, end } = lease
  const { selfNo, modelId } = machines.get(machineId)
  const { name, shape } = models.get(modelId)
  return {
    id: `${entry.id}${machineId}`,
    deviceName: name,
    status: isOver(lease) ? EXITED.value : IN_SERVICE.value,
    leaseBeginTime: begin,
    leaseEndTime: end,
    selfNo,
    deviceInstanceId: machineId,
    imageUrl: call.address(picture.machine(shape)),
    location: projects.get(order.projectId).place,
    repairDamageInfo: openTicket(call, lease),
  }
}

on(Apis.order.fulfillment.list, (call) => {
  const page = call.page(stays(call, call.text('status') === EXITED.value).toSorted(newestFirst))
  return { ...page, records: page.records.map((lease) => ticketOf(call, lease)) }
})

on(Apis.order.tabCount, (call) => {
  const [ingCount, endCount] = [stays(call, false).length, stays(call, true).length]
  return { servicingTabCountVo: { allCount: ingCount + endCount, ingCount, endCount } }
})
