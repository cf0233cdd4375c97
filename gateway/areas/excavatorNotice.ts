import { Apis } from '@/services/apis'
import {
  billingOf,
  changeDay,
  excavatorButtons,
  excavatorMachines,
  excavatorPapers,
  excavatorParties,
  processOf,
} from '../business/excavatorRecord'
import { cancelRemarkOf, noticeOf, partiesOf, requirementsOf } from '../business/noticeRecord'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import type { Notice } from '../seed/notices'

on(Apis.excavator.enter.detail, (call) => {
  const notice = noticeOf(call)
  const { order, project, sales, receiver } = partiesOf(notice)
  const [processCode, processDesc] = processOf(notice)
  return {
    ...excavatorParties(notice),
    noticeId: notice.id,
    processCode,
    processDesc,
    noticeTypeDesc: '进场单',
    cancelRemark: cancelRemarkOf(notice),
    projectName: project.name,
    useCarAddress: project.place,
    receiverOnSite: receiver,
    logisticsMethod: notice.logisticsMethod,
    logisticsMethodDesc: notice.logisticsMethod === 2 ? '客户自提' : '我方运输',
    orderId: order.id,
    orderCode: `DD${order.id}`,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    deliveryDate: notice.time,
    enterDeviceList: requirementsOf(notice).map(({ customerSellItemName, enterNoticeNote, count, tags }) => ({
      skuName: customerSellItemName,
      count,
      tags,
      appurtenance: enterNoticeNote,
    })),
    noticeTicketDeviceInfoList: excavatorMachines(notice),
    remark: notice.remark,
    confirmOrderFileList: excavatorPapers(notice, call),
    buttons: excavatorButtons(notice),
  }
})

function machineOf(call: Call, { machineIds }: Notice) {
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
