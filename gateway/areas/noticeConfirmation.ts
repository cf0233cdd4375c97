import { Apis } from '@/services/apis'
import type { FileRecord } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { allowAsking, confirmNotice, toConfirm } from '../business/notices/confirmNotice'
import { mayLaunchConfirmation, maySendConfirmation } from '../business/notices/excavatorSteps'
import { noticeOf, partiesOf } from '../business/notices/noticeRecord'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import {
  deliveries,
  deliveriesOf,
  isSignedByVehicle,
  trainees,
  type Confirmation,
} from '../records/deliveries'
import { notices } from '../records/notices'
import { now } from '../time'

const isIdCard = (number: string) => !number || /^[0-9A-Za-z]{18}$/.test(number)

/** The delivery that somebody was trained at. */
function trainingOf(call: Call<'deliveryOrderId' | 'idCardNo' | 'name' | 'noticeOrderId'>) {
  const delivery = call.record(deliveries, 'deliveryOrderId', '交付单不存在')
  if (delivery.noticeId !== noticeOf(call, 'noticeOrderId').id) throw new Refusal(404, '交付单不存在')
  if (delivery.confirmation) throw new Refusal(400, '客户已确认，不可修改培训人员')
  const idCardNo = call.text('idCardNo')
  if (!isIdCard(idCardNo)) throw new Refusal(400, '身份证号格式不正确')
  return { delivery, name: call.need('name'), idCardNo }
}

onCreate(Apis.enter.notice.addTraner, (call) => {
  const { delivery, name, idCardNo } = trainingOf(call)
  return trainees.add({
    merchantId: delivery.merchantId,
    deliveryId: delivery.id,
    name,
    idCardNo,
    operationNo: call.text('operationNo'),
  }).id
})

on(Apis.enter.notice.editTraner, (call) => {
  const { delivery, name, idCardNo } = trainingOf(call)
  const trainee = call.record(trainees, 'id', '培训人员不存在')
  if (trainee.deliveryId !== delivery.id) throw new Refusal(404, '培训人员不存在')
  trainees.update(trainee, { name, idCardNo })
  return null
})

/** Whoever opens the form anew signs for what has come since. */
on(Apis.enter.getOrderAuthorizers, (call) => {
  endSigning(call)
  return { partyBAuthorizers: partiesOf(noticeOf(call, 'noticeTicketId')).people }
})

on(Apis.common.sendConfirmSms, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  allowAsking(notice)
  const phone = call.need('phoneNo')
  if (!partiesOf(notice).people.some(({ phoneNo }) => phoneNo === phone)) {
    throw new Refusal(400, '该手机号不是现场授权人')
  }
  notice.confirmationSentAt = now()
  return null
})

/** What was uploaded; a picture or document has a place in the storage. */
function filesIn(call: Call<'files'>) {
  const files = listOf(call.data.files as FileRecord[]).filter(({ url }) => url)
  if (!files.length) throw new Refusal(400, '请上传签署单据')
  return files
}

function confirmationIn(call: Call<'confirmSubType' | 'confirmType' | 'remark' | 'files'>): Confirmation {
  switch (call.need('confirmType')) {
    case '2':
      return { type: 2, files: filesIn(call) }
    case '3':
      return {
        type: 3,
        reason: call.need('confirmSubType') === '1' ? 1 : 2,
        remark: call.text('remark'),
        files: [],
      }
    default:
      throw new Refusal(400, '签署方式不存在')
  }
}

const endSigning = onCreate(Apis.enter.notice.signConfirmOrder, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const asked = call.text('deliveryTicketId') && call.record(deliveries, 'deliveryTicketId', '交付单不存在')
  if (asked && asked.noticeId !== notice.id) throw new Refusal(404, '交付单不存在')
  const held = toConfirm(notice, asked && isSignedByVehicle(notice) ? [asked] : undefined)
  if (!held.length) throw new Refusal(400, '该单据当前状态不可签署')
  confirmNotice(notice, held, confirmationIn(call))
  return null
})

onCreate(Apis.performance.enter.launchConfirm, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  if (!mayLaunchConfirmation(notice)) throw new Refusal(400, '该通知单当前状态不可发起确认')
  const sent = call.texts('deviceInstanceIds')
  if (!sent.length || !sent.every((id) => notice.machineIds.some((own) => own === id))) {
    throw new Refusal(400, '设备不在该通知单内')
  }
  notices.update(notice, { confirmationSentAt: now() })
  return null
})

function takeSignedPaper(call: Call<'noticeId' | 'files'>) {
  const notice = noticeOf(call, 'noticeId')
  if (!maySendConfirmation(notice)) throw new Refusal(400, '该通知单当前状态不可上传')
  confirmNotice(notice, deliveriesOf(notice), { type: 2, files: filesIn(call) })
  return null
}
onCreate(Apis.excavator.enter.uploadSignedFile, takeSignedPaper)
onCreate(Apis.excavator.exit.uploadSignedFile, takeSignedPaper)
