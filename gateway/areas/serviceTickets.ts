import { Apis } from '@/services/apis'
import type { ServiceTicket } from '@/services/apis/types'
import { FULFILLMENT_STATUS, labelOf, REPAIR_STATUS } from '@/services/constants'
import { on, type Call } from '../endpoints'
import { picture } from '../pictures'
import { damages } from '../seed/damages'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import { notices, type Notice } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { repairs } from '../seed/repairs'
import type { Key } from '../store'

const { IN_SERVICE, EXITED } = FULFILLMENT_STATUS

/** A machine's time on a customer's site; over once an exit has taken it away. */
type Stay = { machineId: Key; orderId: Key; exit?: Notice }

const running = (call: Call): Stay[] =>
  call
    .list(machines)
    .flatMap(({ id, orderId, status }) =>
      orderId && status === 'inService' ? [{ machineId: id, orderId }] : [],
    )

const over = (call: Call): Stay[] =>
  call
    .list(notices)
    .filter(({ kind, stage }) => kind === 'EXIT_NOTICE' && (stage === 'confirm' || stage === 'done'))
    .flatMap((exit) => exit.machineIds.map((machineId) => ({ machineId, orderId: exit.orderId, exit })))

const beginOf = ({ orderId }: Stay) => orders.get(orderId).entryDate

const newestFirst = (one: Stay, other: Stay) => beginOf(other).localeCompare(beginOf(one))

/** What has to be mended or paid for now. */
function openTicket(call: Call, { machineId, orderId, exit }: Stay): ServiceTicket['repairDamageInfo'] {
  const damage = call
    .list(damages)
    .find((row) => exit && row.noticeId === exit.id && row.machineId === machineId)
  if (damage && damage.amount === undefined) {
    return { id: damage.id, type: 'DAMAGE', text: '退场设备待定损', statusDesc: '待定损' }
  }
  const repair = call
    .list(repairs)
    .find((row) => row.machineId === machineId && row.orderId === orderId && !isOver(row.status))
  if (!repair) return undefined
  const { id, report, status } = repair
  return {
    id,
    type: 'REPAIR',
    text: `${report.faults.join('、')}：${report.remark}`,
    statusDesc: labelOf(REPAIR_STATUS, status),
  }
}

const isOver = (status: string) => status === 'FINISHED' || status === 'CANCEL'

function ticketOf(call: Call, stay: Stay): ServiceTicket {
  const { machineId, orderId, exit } = stay
  const { selfNo, modelId } = machines.get(machineId)
  const { name, shape } = models.get(modelId)
  return {
    id: `${orderId}${machineId}`,
    deviceName: name,
    status: exit ? EXITED.value : IN_SERVICE.value,
    leaseBeginTime: beginOf(stay),
    leaseEndTime: exit?.time,
    selfNo,
    deviceInstanceId: machineId,
    imageUrl: call.address(picture.machine(shape)),
    location: projects.get(orders.get(orderId).projectId).place,
    repairDamageInfo: openTicket(call, stay),
  }
}

on(Apis.order.fulfillment.list, (call) => {
  const found = call.text('status') === EXITED.value ? over(call) : running(call)
  const page = call.page(found.toSorted(newestFirst))
  return { ...page, records: page.records.map((stay) => ticketOf(call, stay)) }
})

on(Apis.order.tabCount, (call) => {
  const [ingCount, endCount] = [running(call).length, over(call).length]
  return { servicingTabCountVo: { allCount: ingCount + endCount, ingCount, endCount } }
})
