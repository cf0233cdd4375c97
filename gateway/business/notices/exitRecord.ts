import type { ExitDamage, ExitWorkOrder, NoticeDeviceInstance, NoticeTicket } from '@/services/apis/types'
import type { Call } from '../../endpoints'
import { damages, type Damage } from '../../records/damages'
import { deliveriesOf, type Delivery } from '../../records/deliveries'
import { inspectionOf } from '../../records/inspections'
import { machines, spuOf } from '../../records/machines'
import { classes } from '../../records/models'
import type { Notice } from '../../records/notices'
import type { Key } from '../../store'
import { confirmRecord, isInspected, movedMachine, noticeRecord, requirementsOf } from './noticeRecord'

/** A machine that was inspected before it left the site. */
function inspectedMachine(notice: Notice, id: Key): NoticeDeviceInstance {
  return {
    ...movedMachine(notice, id),
    status: 'CHECK',
    exitCheckResultErrNum: inspectionOf('exit', notice.id, id)?.faults.length ?? 0,
  }
}

function linesOf(notice: Notice, inspected: Key[]) {
  return requirementsOf(notice).map((line) => {
    const own = inspected.filter((id) => spuOf(id) === line.customerSellItemId)
    return {
      ...line,
      verifiedCount: own.length,
      deviceInstanceInfos: own.map((id) => inspectedMachine(notice, id)),
    }
  })
}

const workOrder = (notice: Notice, delivery: Delivery, call: Call): ExitWorkOrder => ({
  ticketId: delivery.transportId,
  deliveryTicketId: delivery.id,
  leaseEndTime: delivery.leaseTime,
  delivererName: delivery.delivererName,
  confirmOrder: confirmRecord(notice, delivery, call),
})

/** It costs the customer nothing before somebody has confirmed its price. */
function damageStatus({ amount, billedOn }: Damage) {
  if (amount === undefined) return { status: 'WAIT_ASSIGN', statusDesc: '待定损' }
  return billedOn
    ? { status: 'CONFIRMED', statusDesc: '已定损' }
    : { status: 'WAIT_CONFIRM', statusDesc: '待确认' }
}

function damageRecord(damage: Damage): ExitDamage {
  const { id, machineId, amount } = damage
  const { selfNo } = machines.get(machineId)
  return {
    id,
    amount,
    ...damageStatus(damage),
    deviceInstanceInfo: { selfNo, customerSellItemName: classes.get(spuOf(machineId)).name },
  }
}

/** An exit notice as the store's staff get it. */
export function exitRecord(notice: Notice, call: Call): NoticeTicket {
  const { machineIds, stage, time, remark } = notice
  const record = noticeRecord(notice, call)
  const inspected = machineIds.filter((id) => isInspected(notice, id))
  const isAllCheck = machineIds.length > 0 && inspected.length === machineIds.length
  const held = deliveriesOf(notice)
  const [first] = held
  return {
    ...record,
    transportWorkOrderList: record.transportWorkOrderList?.map((vehicle) => ({
      ...vehicle,
      exitConfirmed: vehicle.enterConfirmed,
      leaseEndTime: vehicle.leaseBeginTime,
      transportDeviceList: vehicle.transportDeviceList?.map((line) => ({
        ...line,
        deviceInstanceList: line.deviceInstanceList?.map((machine) => ({
          ...machine,
          serviceOrderStatus: machine.deviceChecked ? 'EXIT_CHECKED' : 'IN_SERVICE',
          exitCheckResultErrNum: machine.enterCheckResultErrNum,
        })),
      })),
    })),
    exitDeviceList: linesOf(notice, inspected),
    isAllCheck,
    isConfirmExit: held.every(({ confirmation }) => confirmation),
    actualReleaseTime: first?.leaseTime ?? (isAllCheck ? time : undefined),
    exitWorkOrder: first && workOrder(notice, first, call),
    exitWorkOrders: held.map((delivery) => workOrder(notice, delivery, call)),
    exitDamageInfoList: damages
      .all()
      .filter(({ noticeId }) => noticeId === notice.id)
      .map(damageRecord),
    note: remark,
    ops: [
      ...(record.transportId ? ['OP_VIEW_LOGISTICS'] : []),
      // What has left before anybody looked it over can still be inspected.
      ...(stage === 'dispatch' || stage === 'cancelled' ? [] : ['OP_CHECK_DEVICE']),
      ...(isAllCheck && stage !== 'done' ? ['OP_SIGN_NOTICE'] : []),
    ],
  }
}
