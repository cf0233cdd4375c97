import type { ExitDeviceLine, OperationCheck } from '@/services/apis/types'
import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { machines, spuOf } from '../../records/machines'
import { cancelReasons, notices, type Notice, type NoticeStage } from '../../records/notices'
import { carrierOrders, carrierOrdersOf, transports, transportsOf } from '../../records/transports'
import type { Key } from '../../store'
import { callOff } from '../transport/carriage'
import { settle } from '../repairs/openWork'
import { moveOn } from './inspecting'
import { isHandedOver, isInspected, isUnderWay } from './noticeRecord'

type NoticeOperation = 'CANCEL' | 'MODIFY_TIME' | 'MODIFY_DEVICE'

/** Until when a notice may still be changed. */
const open: Record<NoticeOperation, NoticeStage[]> = {
  CANCEL: ['dispatch', 'outbound', 'transport'],
  MODIFY_TIME: ['dispatch', 'outbound', 'transport'],
  MODIFY_DEVICE: ['dispatch', 'outbound'],
}

const words = { CANCEL: '取消', MODIFY_TIME: '修改时间', MODIFY_DEVICE: '修改设备' }

/** Whether an operation is allowed on the notice now, and if not, why. */
export function operationCheck(notice: Notice, operation: NoticeOperation): OperationCheck {
  const { stage, machineIds } = notice
  // After the first inspections the others can still be taken off the notice.
  const isFree = !isUnderWay(notice) || operation === 'MODIFY_DEVICE'
  if (open[operation].includes(stage) && isFree) return { operable: true }
  const isSeen = machineIds.some((id) => isInspected(notice, id))
  const advice = carrierOrdersOf(notice.id).length ? '，请先联系承运商' : ''
  const reason = stage === 'cancelled' ? '通知已取消' : isSeen ? '已有设备完成验机' : `设备已发车${advice}`
  return { operable: false, noOperableMsg: `${reason}，不可${words[operation]}` }
}

/** Refuses what may not be done any more. */
export function allowOperation(notice: Notice, operation: NoticeOperation) {
  const { operable, noOperableMsg } = operationCheck(notice, operation)
  if (!operable) throw new Refusal(400, noOperableMsg ?? '')
}

/** The machines stay where they are, and nobody comes for them. */
export function cancelNotice(notice: Notice, call: Call<'cancelReason' | 'cancelOtherReason'>) {
  allowOperation(notice, 'CANCEL')
  const reasons = call.texts('cancelReason')
  const other = call.text('cancelOtherReason')
  if (!reasons.length && !other) throw new Refusal(400, '请选择取消原因')
  if (!reasons.every((code) => Object.hasOwn(cancelReasons[notice.kind], code))) {
    throw new Refusal(400, '取消原因不存在')
  }
  notices.update(notice, { stage: 'cancelled', cancelled: { reasons, other } })
  for (const machine of notice.machineIds.map((id) => machines.get(id))) {
    machines.update(
      machine,
      notice.kind === 'ENTER_NOTICE'
        ? { status: 'leaveUnused', orderId: undefined }
        : { status: 'inService' },
    )
    settle(machine)
  }
  for (const transport of transportsOf(notice.id)) callOff(transport)
  for (const order of carrierOrdersOf(notice.id)) order.status = 'CANCEL'
}

/** The carrier's times follow the notice's. */
export function replan(notice: Notice, times: Pick<Notice, 'time' | 'leavingTime'>) {
  notices.update(notice, times)
  for (const order of carrierOrdersOf(notice.id)) order.siteTime = undefined
}

/** Some machines of an exit stay on the site after all: those that nobody has inspected yet. */
export function leaveMachines(notice: Notice, wanted: (ExitDeviceLine & { num?: unknown })[]) {
  allowOperation(notice, 'MODIFY_DEVICE')
  if (notice.kind !== 'EXIT_NOTICE') throw new Refusal(400, '仅支持修改退场设备')
  const lines = notice.lines.map((line) => {
    const num = Number(wanted.find(({ customerSellItemId }) => customerSellItemId === line.spuId)?.num ?? 0)
    const inspected = notice.machineIds.filter((id) => spuOf(id) === line.spuId && isHandedOver(notice, id))
    if (!Number.isInteger(num) || num > line.num) throw new Refusal(400, '仅支持减少退场设备台量')
    if (num < inspected.length) throw new Refusal(400, `有${inspected.length}台设备已验机，不可以再减少了`)
    return { ...line, num }
  })
  if (!lines.some(({ num }) => num)) throw new Refusal(400, '请至少选择一台设备')

  // What has been looked over goes, and what a driver has on his lorry before the rest.
  const loaded = transportsOf(notice.id).flatMap(({ scannedIds = [] }) => scannedIds)
  const rankOf = (id: Key) => (isHandedOver(notice, id) ? 2 : Number(loaded.includes(id)))
  const going = lines.flatMap(({ spuId, num }) =>
    notice.machineIds
      .filter((id) => spuOf(id) === spuId)
      .sort((one, other) => rankOf(other) - rankOf(one))
      .slice(0, num),
  )
  for (const id of notice.machineIds) if (!going.includes(id)) machines.get(id).status = 'inService'
  // A driver loads what is left; who has nothing left to load is called off.
  const leftOf = ({ machineIds }: { machineIds: Key[] }) => machineIds.filter((id) => going.includes(id))
  for (const transport of transportsOf(notice.id)) {
    const machineIds = leftOf(transport)
    if (machineIds.length) transports.update(transport, { machineIds })
    else callOff(transport)
  }
  for (const order of carrierOrdersOf(notice.id)) {
    const machineIds = leftOf(order)
    carrierOrders.update(order, machineIds.length ? { machineIds } : { status: 'CANCEL' })
  }
  notices.update(notice, { lines: lines.filter(({ num }) => num), machineIds: going })
  moveOn(notice)
}
