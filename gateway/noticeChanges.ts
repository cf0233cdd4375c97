import type { OperationCheck } from '@/services/apis/types'
import type { Call } from './endpoints'
import { isInspected } from './noticeRecord'
import { Refusal } from './refusal'
import { machines } from './seed/machines'
import { cancelReasons, notices, type Notice, type NoticeStage } from './seed/notices'
import { carrierOrders, transportsOf } from './seed/transports'

export type NoticeOperation = 'CANCEL' | 'MODIFY_TIME' | 'MODIFY_DEVICE'

/** Until when a notice may still be changed. */
const open: Record<NoticeOperation, NoticeStage[]> = {
  CANCEL: ['dispatch', 'outbound'],
  MODIFY_TIME: ['dispatch', 'outbound', 'transport'],
  MODIFY_DEVICE: ['dispatch', 'outbound'],
}

const words = { CANCEL: '取消', MODIFY_TIME: '修改时间', MODIFY_DEVICE: '修改设备' }

/** Whether that may be done with the notice now, and if not why. */
export function operationCheck(notice: Notice, operation: NoticeOperation): OperationCheck {
  const { stage, machineIds } = notice
  const isBegun = machineIds.some((id) => isInspected(notice, id))
  if (open[operation].includes(stage) && !isBegun) return { operable: true }
  const reason =
    stage === 'cancelled' ? '通知已取消' : isBegun ? '已有设备完成验机' : '设备已发车，请先联系承运商'
  return { operable: false, noOperableMsg: `${reason}，不可${words[operation]}` }
}

/** Refuses what may not be done any more. */
export function allowOperation(notice: Notice, operation: NoticeOperation) {
  const { operable, noOperableMsg } = operationCheck(notice, operation)
  if (!operable) throw new Refusal(400, noOperableMsg ?? '')
}

/** The machines stay where they are, and nobody comes for them. */
export function cancelNotice(notice: Notice, call: Call) {
  allowOperation(notice, 'CANCEL')
  const reasons = call.texts('cancelReason')
  const other = call.text('cancelOtherReason')
  if (!reasons.length && !other) throw new Refusal(400, '请选择取消原因')
  if (!reasons.every((code) => Object.hasOwn(cancelReasons[notice.kind], code))) {
    throw new Refusal(400, '取消原因不存在')
  }
  notices.update(notice, { stage: 'cancelled', cancelled: { reasons, other } })
  for (const id of notice.machineIds) {
    machines.update(
      machines.get(id),
      notice.kind === 'ENTER_NOTICE'
        ? { status: 'leaveUnused', orderId: undefined, projectId: undefined }
        : { status: 'inService' },
    )
  }
  for (const transport of transportsOf(notice.id)) transport.stage = 'CANCEL'
  const carrierOrder = carrierOrders.all().find(({ noticeId }) => noticeId === notice.id)
  if (carrierOrder) carrierOrder.status = 'CANCEL'
}
