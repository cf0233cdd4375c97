import { Apis } from '@/services/apis'
import { on, type Call } from '../endpoints'
import {
  cancelRemarkOf,
  confirmRecord,
  noticeButtons,
  noticeOf,
  partiesOf,
  requirementsOf,
} from '../noticeRecord'
import { Refusal } from '../refusal'
import { deliveryOf } from '../seed/deliveries'
import { inspectionOf } from '../seed/inspections'
import { machines } from '../seed/machines'
import { models } from '../seed/models'
import type { Notice, NoticeStage } from '../seed/notices'
import { orders } from '../seed/orders'
import type { Key } from '../store'
import { today } from '../time'

const processes: Record<NoticeStage, [code: number, desc: string]> = {
  dispatch: [10, '待进场调度'],
  outbound: [20, '待设备出库'],
  transport: [30, '待客户确认'],
  confirm: [30, '待客户确认'],
  done: [40, '已完成'],
  cancelled: [0, '已取消'],
}

/** Machines come between the order's start and today, or on the planned day. */
const dayOf = ({ deliveryDates, time }: Notice, machineId: Key) => deliveryDates[machineId] ?? time

/** A machine may be delivered while its order runs; some notices were planned a little beside that. */
function deliveryPeriod({ orderId, time }: Notice) {
  const { entryDate, endDate } = orders.get(orderId)
  const days = [entryDate, time, endDate].map((moment) => moment.slice(0, 10)).sort()
  return { deliveryDateMin: days[0] ?? '', deliveryDateMax: days[2] ?? '' }
}

on(Apis.excavator.enter.detail, (call) => {
  const notice = noticeOf(call)
  const { order, project, sales, people } = partiesOf(notice)
  const [processCode, processDesc] = processes[notice.stage]
  const { confirmation } = deliveryOf(notice)
  return {
    noticeId: notice.id,
    processCode,
    processDesc,
    noticeTypeDesc: '进场单',
    cancelRemark: cancelRemarkOf(notice),
    projectName: project.name,
    useCarAddress: project.place,
    receiverOnSite: people[0],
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
    noticeTicketDeviceInfoList: notice.machineIds.map((id, place) => {
      const machine = machines.get(id)
      const inspection = inspectionOf('outbound', notice.id, id)
      return {
        skuName: models.get(machine.modelId).name,
        tags: [],
        canCheckDevice: true,
        deviceInstanceInfo: { deviceInstanceId: id, factoryNo: machine.factoryNo, coordination: place === 1 },
        deviceFmsInfo: {
          hasChecked: Boolean(inspection) || processCode >= 30,
          checkResultErrNum: inspection?.faults.length ?? 0,
          checkTime: dayOf(notice, id),
          ...deliveryPeriod(notice),
        },
      }
    }),
    remark: notice.remark,
    confirmOrderFileList: confirmation && confirmRecord(confirmation, call).confirmFileList,
    buttons: noticeButtons(notice),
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
  const hasBilling = dayOf(notice, machineOf(call, notice)) < today()
  return { hasBilling, hasConfirmed: hasBilling && notice.stage === 'done' }
})

on(Apis.excavator.enter.updateDeviceDeliveryDate, (call) => {
  const notice = noticeOf(call, 'noticeTicketId')
  const machineId = machineOf(call, notice)
  const day = call.need('deliveryDate')
  const { deliveryDateMin, deliveryDateMax } = deliveryPeriod(notice)
  if (day < deliveryDateMin || day > deliveryDateMax) throw new Refusal(400, '交付日期须在租期内')
  notice.deliveryDates[machineId] = day
  return true
})
