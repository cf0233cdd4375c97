import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { ExitDeviceLine } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { remarkOnLaunch } from '../business/notices/launches'
import {
  allowOperation,
  cancelNotice,
  leaveMachines,
  operationCheck,
  replan,
} from '../business/notices/noticeChanges'
import { noticeOf } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { deliveries, trainees } from '../records/deliveries'
import { cancelReasons, notices, type NoticeKind } from '../records/notices'
import { TIME } from '../time'

const { enter } = Apis.performance

const reasonsOf = (kind: NoticeKind) =>
  Object.entries(cancelReasons[kind]).map(([code, desc]) => ({ code, desc }))

on(enter.cancelReasonList, (call) => {
  const reasons = memberOf(cancelReasons, call.need('noticeTicketType'))
  if (!reasons) throw new Refusal(400, '通知类型不存在')
  return Object.entries(reasons).map(([code, desc]) => ({ code, desc }))
})
on(Apis.excavator.enter.cancelResons, () => reasonsOf('ENTER_NOTICE'))
on(Apis.excavator.exit.cancelReasons, () => reasonsOf('EXIT_NOTICE'))

on(enter.cancel, (call) => {
  cancelNotice(noticeOf(call, 'noticeTicketId'), call)
  return null
})

/** The app expects a refusal inside the reply here, not as a failed call. */
function cancelExcavator(call: Call<'cancelOtherReason' | 'cancelReason' | 'noticeTicketId'>) {
  const notice = noticeOf(call, 'noticeTicketId')
  const check = operationCheck(notice, 'CANCEL')
  if (check.operable) cancelNotice(notice, call)
  return check
}
on(Apis.excavator.enter.cancelEnter, cancelExcavator)
on(Apis.excavator.exit.cancelExit, cancelExcavator)

const operations = { CANCEL: 'CANCEL', MODIFY_TIME: 'MODIFY_TIME', MODIFY_DEVICE: 'MODIFY_DEVICE' } as const

on(enter.operatePreCheck, (call) => {
  const operation = memberOf(operations, call.need('operateType'))
  if (!operation) throw new Refusal(400, '操作类型不存在')
  return operationCheck(noticeOf(call, 'noticeTicketId'), operation)
})

/** A time as it was sent. */
function timeIn<Name extends string>(call: Call<Name>, name: Name) {
  const time = dayjs(call.need(name))
  if (!time.isValid()) throw new Refusal(400, '时间格式不正确')
  return time.format(TIME)
}

/** Rent is calculated by the day. */
on(enter.operateTimePreCheck, (call) => {
  if (!call.text('noticeTicketId')) return remarkOnLaunch(call)
  const notice = noticeOf(call, 'noticeTicketId')
  const isEntry = notice.kind === 'ENTER_NOTICE'
  const time = timeIn(call, isEntry ? 'enterSiteTime' : 'exitSiteTime')
  const check = operationCheck(notice, 'MODIFY_TIME')
  if (!check.operable) return check
  const day = time.slice(0, 10)
  if (day === notice.time.slice(0, 10)) return check
  // An exit's time may be the lease's end or the leaving after it: only the first counts for the bill.
  const operableMsg = isEntry
    ? `起租日将变为${day}，账单费用会重新计算`
    : `离场时间改为${day}，账单以退租时间为准`
  return { operable: true, operableMsg }
})

const CHANGE_DEVICES = '4'

on(enter.modify, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  if (call.text('command') === CHANGE_DEVICES) {
    leaveMachines(notice, listOf(call.data.deviceList as ExitDeviceLine[]))
    return null
  }
  allowOperation(notice, 'MODIFY_TIME')
  if (notice.kind === 'ENTER_NOTICE') {
    replan(notice, { time: timeIn(call, 'enterSiteTime') })
    return null
  }
  const [time, leavingTime] = [timeIn(call, 'releaseTime'), timeIn(call, 'exitSiteTime')]
  if (leavingTime < time) throw new Refusal(400, '离场时间不能早于退租时间')
  replan(notice, { time, leavingTime })
  return null
})

on(Apis.enter.notice.updateLeaseTime, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const delivery = call.record(deliveries, 'deliveryTicketId', '交付单不存在')
  if (delivery.noticeId !== notice.id) throw new Refusal(404, '交付单不存在')
  if (delivery.confirmation) throw new Refusal(400, '客户已确认，不可修改时间')
  delivery.leaseTime = timeIn(call, 'leaseTime')
  return null
})

on(Apis.enter.notice.deleteTraner, (call) => {
  const trainee = call.record(trainees, 'id', '培训人员不存在')
  const { noticeId } = deliveries.get(trainee.deliveryId)
  if (notices.get(noticeId).stage === 'done') throw new Refusal(400, '客户已确认，不可删除培训人员')
  trainees.remove(trainee)
  return null
})
