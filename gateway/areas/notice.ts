import { Apis } from '@/services/apis'
import type { NoticeTicket } from '@/services/apis/types'
import { labelOf, NOTICE_STATUS } from '@/services/constants'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { accounts } from '../seed/accounts'
import { authorizers } from '../seed/authorizers'
import { inspectionOf } from '../seed/inspections'
import { machines } from '../seed/machines'
import { classes, models } from '../seed/models'
import { notices, type Notice, type NoticeKind, type NoticeStage } from '../seed/notices'
import { orders } from '../seed/orders'
import { projects } from '../seed/projects'
import { transports, transportsOf, type Transport } from '../seed/transports'
import type { Key } from '../store'
import { now, today } from '../time'

const statuses: Record<NoticeStage, keyof typeof NOTICE_STATUS> = {
  dispatch: 'PENDING',
  outbound: 'PROCESSING',
  transport: 'PROCESSING',
  confirm: 'SOLVED',
  done: 'COMPLETED',
  cancelled: 'CANCEL',
}

/** What may be done with a notice, the next step last. */
const buttons: Record<NoticeKind, Partial<Record<NoticeStage, string[]>>> = {
  ENTER_NOTICE: {
    dispatch: ['CANCEL', 'ENTER_DISPATCH'],
    outbound: ['CANCEL', 'SUBMIT_TRANSPORT_FORM', 'DEVICE_EXIT_WAREHOUSE'],
    transport: ['VIEW_WAIT_EXIT_WAREHOUSE_DEVICE', 'VERIFY_DEVICE'],
    confirm: ['LAUNCH_ENTER_CONFIRM', 'SEND_CONFIRM'],
    done: ['VIEW_WAIT_EXIT_WAREHOUSE_DEVICE'],
  },
  EXIT_NOTICE: {
    dispatch: ['CANCEL', 'DISPATCH'],
    outbound: ['CANCEL', 'SUBMIT_TRANSPORT_FORM', 'VERIFY_DEVICE'],
    transport: ['DEVICE_ENTER_WAREHOUSE'],
    confirm: ['LAUNCH_EXIT_CONFIRM', 'CONFIRM'],
    done: ['VIEW_ENTER_WAREHOUSE_DEVICE'],
  },
}

const noticeOf = (call: Call, name = 'noticeId') => call.record(notices, name, '通知单不存在')

const partiesOf = ({ orderId }: Notice) => {
  const order = orders.get(orderId)
  const people = order.authorizerIds.map((id) => authorizers.get(id))
  return {
    order,
    project: projects.get(order.projectId),
    sales: accounts.find(order.salesId),
    people: people.map((person) => ({
      personName: person.authorizerName,
      phoneNo: person.authorizerPhone,
    })),
  }
}

const demandsOf = ({ orderId }: Notice) =>
  orders.get(orderId).lines.map(({ spuId, num }) => ({
    customerSellItemName: classes.get(spuId).name,
    count: num,
    tags: [],
  }))

function vehicleOf(notice: Notice, { id, licensePlate, driverId, machineIds }: Transport) {
  const kind = notice.kind === 'ENTER_NOTICE' ? 'enter' : 'exit'
  const [demand] = demandsOf(notice)
  return {
    transportWorkOrderId: id,
    transportWorkOrderCode: `YS${id}`,
    status: notice.stage === 'done' ? 'FINISHED' : 'PROCESSING',
    vehicleInfo: { licensePlate, driver: { name: accounts.get(driverId).name } },
    transportDeviceList: [
      {
        customerSellItemDevice: demand,
        deviceInstanceList: machineIds.map((machineId, place) => {
          const { selfNo, qrcodeNo, factoryNo } = machines.get(machineId)
          const inspection = inspectionOf(kind, notice.id, machineId)
          return {
            deviceInstanceId: machineId,
            selfNo,
            qrcodeNo,
            factoryNo,
            lendType: place === 2 ? 1 : 0,
            hasDeviceReplace: place === 1,
            deviceTransportStatus: inspection || notice.stage === 'done' ? 'VERIFIED' : 'DELIVERED',
            enterCheckResultErrNum: inspection?.faults.length ?? 0,
            canRepair: notice.stage === 'done',
          }
        }),
      },
    ],
    enterConfirmed: notice.stage === 'done',
  }
}

function noticeRecord(notice: Notice): NoticeTicket {
  const { id, kind, stage, time, logisticsMethod } = notice
  const { order, project, sales, people } = partiesOf(notice)
  return {
    noticeId: id,
    noticeType: kind,
    noticeStatus: statuses[stage],
    noticeStatusDesc: labelOf(NOTICE_STATUS, statuses[stage]),
    customerOrderId: order.id,
    orderCode: `DD${order.id}`,
    merchantCustomerId: order.customerId,
    projectName: project.name,
    projectAddress: project.place,
    constructionReceiver: people[0],
    partyBAuthorizers: people,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    ...(kind === 'ENTER_NOTICE'
      ? { estimatedEnterTime: time }
      : { estimatedExitTime: time, releaseTime: time }),
    logisticsMethods: logisticsMethod,
    enterDeviceList: demandsOf(notice),
    transportWorkOrderList: transportsOf(id).map((transport) => vehicleOf(notice, transport)),
    buttons: buttons[kind][stage] ?? [],
  }
}

on(Apis.order.enterExitNotice.listV2, (call) => {
  const kind = call.need('noticeType')
  const keyword = call.text('keyword')
  const rows = call
    .list(notices)
    .filter((notice) => notice.kind === kind)
    .map(noticeRecord)
    .filter(({ projectName }) => projectName?.includes(keyword))
  return call.page(
    rows.map(({ estimatedEnterTime, estimatedExitTime, constructionReceiver, enterDeviceList, ...row }) => ({
      ...row,
      enterSiteTime: estimatedEnterTime ?? estimatedExitTime,
      receiverOnSite: constructionReceiver,
      deviceRequirements: enterDeviceList,
    })),
  )
})

on(Apis.enter.notice.detail, (call) => noticeRecord(noticeOf(call)))
on(Apis.enter.notice.exitDetail, (call) => noticeRecord(noticeOf(call)))

/** The SMS goes to the customer's people on the site. */
const sendConfirmation = (call: Call) => {
  const notice = noticeOf(call)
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

const processes: Record<NoticeStage, [code: number, desc: string]> = {
  dispatch: [10, '待进场调度'],
  outbound: [20, '待设备出库'],
  transport: [30, '待客户确认'],
  confirm: [30, '待客户确认'],
  done: [40, '已完成'],
  cancelled: [0, '已取消'],
}

/** Machines come between the order's start and today, or on the planned day. */
const deliveryOf = ({ deliveryDates, time }: Notice, machineId: Key) => deliveryDates[machineId] ?? time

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
  return {
    noticeId: notice.id,
    processCode,
    processDesc,
    noticeTypeDesc: '进场单',
    projectName: project.name,
    useCarAddress: project.place,
    receiverOnSite: people[0],
    logisticsMethodDesc: notice.logisticsMethod === 2 ? '客户自提' : '商家配送',
    orderId: order.id,
    orderCode: `DD${order.id}`,
    salesBdName: sales?.name,
    salesBdPhone: sales?.phone,
    deliveryDate: notice.time,
    enterDeviceList: demandsOf(notice).map(({ customerSellItemName, ...line }) => ({
      ...line,
      skuName: customerSellItemName,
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
          checkTime: deliveryOf(notice, id),
          ...deliveryPeriod(notice),
        },
      }
    }),
    buttons: buttons.ENTER_NOTICE[notice.stage] ?? [],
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
  const hasBilling = deliveryOf(notice, machineOf(call, notice)) < today()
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
