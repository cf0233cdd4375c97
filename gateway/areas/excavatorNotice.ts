import { Apis } from '@/services/apis'
import { wishesOf } from '../business/orders/agreement'
import { billingOf, changeDay } from '../business/notices/excavatorLeases'
import { excavatorNotice } from '../business/notices/excavatorRecord'
import { noticeOf, partiesOf, requirementsOf } from '../business/notices/noticeRecord'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import type { Notice } from '../records/notices'

on(Apis.excavator.enter.detail, (call) => {
  const notice = noticeOf(call, 'noticeId')
  const { order, project, receiver } = partiesOf(notice)
  const wishes = wishesOf(order)
  return {
    ...excavatorNotice(notice, call),
    useCarAddress: project.place,
    receiverOnSite: receiver,
    deliveryDate: notice.time,
    enterDeviceList: requirementsOf(notice).map((line) => ({
      skuName: wishes.get(line.lineId)?.name,
      count: line.count,
      tags: [...line.tags, ...(wishes.get(line.lineId)?.tags ?? [])],
      appurtenance: wishes.get(line.lineId)?.accessories,
    })),
  }
})

function machineOf(call: Call<'instanceId'>, { machineIds }: Notice) {
  const sent = call.need('instanceId')
  const machineId = machineIds.find((id) => id === sent)
  if (!machineId) throw new Refusal(404, '设备不在该通知单内')
  return machineId
}

on(Apis.excavator.enter.queryDeviceBillingConfirm, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  return billingOf(notice, machineOf(call, notice))
})

on(Apis.excavator.enter.updateDeviceDeliveryDate, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  changeDay(notice, machineOf(call, notice), call.need('deliveryDate'), '交付日期')
  return true
})
