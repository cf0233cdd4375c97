import { Apis } from '@/services/apis'
import { allowAsking } from '../business/notices/confirmNotice'
import { excavatorMachines } from '../business/notices/excavatorRecord'
import { exitRecord } from '../business/notices/exitRecord'
import { noticeOf, noticeRecord, partiesOf } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { EXCAVATOR_MERCHANT } from '../records/merchants'
import { notices } from '../records/notices'
import { transports } from '../records/transports'
import { now } from '../time'

/** Who asks an excavator merchant's customer to confirm gets the machines one by one. */
on(Apis.enter.notice.detail, (call) => {
  const notice = noticeOf(call, 'noticeId')
  const isExcavator = notice.merchantId === EXCAVATOR_MERCHANT
  return {
    ...noticeRecord(notice, call),
    noticeTicketDeviceInfoList: isExcavator ? excavatorMachines(notice) : undefined,
  }
})
on(Apis.enter.notice.exitDetail, (call) => exitRecord(noticeOf(call, 'noticeId'), call))

/** The SMS goes to the customer's people on the site. */
const sendConfirmation = (call: Call<'noticeId'>) => {
  const notice = noticeOf(call, 'noticeId')
  allowAsking(notice)
  if (!partiesOf(notice).people.length) throw new Refusal(400, '该订单没有现场授权人，无法发送短信')
  notice.confirmationSentAt = now()
  return true
}

on(Apis.enter.notice.conformDeviceEnter, sendConfirmation)
on(Apis.enter.notice.conformDeviceExit, sendConfirmation)

on(Apis.enter.notice.driverSendConfirm, (call) => {
  const { noticeId } = call.record(transports, 'transportWorkOrderId', '运输工单不存在')
  notices.get(noticeId).driverTold = true
  return true
})
