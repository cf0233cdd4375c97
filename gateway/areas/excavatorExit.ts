import { Apis } from '@/services/apis'
import { billingOf, changeDay, leasePeriod, serviceOf } from '../business/notices/excavatorLeases'
import {
  excavatorMachines,
  excavatorNotice,
  excavatorRow,
  modelsOn,
} from '../business/notices/excavatorRecord'
import { processOf } from '../business/notices/excavatorSteps'
import { lastDayOf } from '../business/notices/noticeDays'
import { noticeOf, partiesOf } from '../business/notices/noticeRecord'
import { on } from '../endpoints'
import { machines } from '../records/machines'
import { notices } from '../records/notices'

/** The list's states by the process codes behind them. */
const codes: Record<string, number> = {
  WAIT_CHECK: 10,
  WAIT_DISPATCH: 20,
  WAIT_CONFIRM: 30,
  CONFIRMED: 40,
  CANCELED: 110,
}

on(Apis.excavator.exit.list, (call) => {
  const state = call.text('pageStatus')
  const code = Object.hasOwn(codes, state) ? codes[state] : undefined
  const orderId = call.text('orderId')
  const keyword = call.text('keyword')
  const rows = call
    .list(notices)
    .filter((notice) => notice.kind === 'EXIT_NOTICE' && (!orderId || notice.orderId === orderId))
    .filter((notice) => code === undefined || processOf(notice)[0] === code)
    .map((notice) => ({
      ...excavatorRow(notice, partiesOf(notice).project.name),
      estimatedLeaseEndDate: lastDayOf(notice),
      skuDevices: modelsOn(notice, call),
      numbers: notice.machineIds
        .map((id) => machines.get(id))
        .flatMap(({ selfNo, factoryNo }) => [selfNo, factoryNo]),
    }))
    .filter(({ projectName, lesseeSignSubjectName, lesseeSignerName, numbers }) =>
      [projectName, lesseeSignSubjectName, lesseeSignerName, ...numbers].some((text) =>
        text?.includes(keyword),
      ),
    )
  return call.page(rows.map(({ numbers, ...row }) => row))
})

on(Apis.excavator.exit.detail, (call) => {
  const notice = noticeOf(call, 'noticeId')
  const { project, receiver } = partiesOf(notice)
  return {
    ...excavatorNotice(notice, call),
    projectAddress: project.place,
    contactName: receiver?.personName,
    contactPhone: receiver?.phoneNo,
    estimatedLeaseEndDate: lastDayOf(notice),
    ableEditLeaseEndDate: processOf(notice)[0] < 40,
    devices: excavatorMachines(notice).map(({ skuName, tags, deviceInstanceInfo, deviceFmsInfo }) => ({
      skuName,
      tags,
      hasChecked: deviceFmsInfo?.hasChecked,
      checkResultErrNum: deviceFmsInfo?.checkResultErrNum,
      enterDeliveryDate: deviceFmsInfo?.leaseBeginTime,
      leaseEndDate: deviceFmsInfo?.leaseEndTime,
      serviceOrderId: deviceFmsInfo?.serviceOrderId,
      deviceInstance: deviceInstanceInfo ?? undefined,
    })),
  }
})

on(Apis.excavator.exit.queryDeviceBillingConfirm, (call) => {
  const { notice, machineId } = serviceOf(call)
  return billingOf(notice, machineId)
})

on(Apis.excavator.exit.leaseEndDateRule, (call) => {
  const { notice, machineId } = serviceOf(call)
  const { first, last } = leasePeriod(notice, machineId)
  return { begin: first, end: last }
})

on(Apis.excavator.exit.editEstimatedLeaseEndDate, (call) => {
  const { notice, machineId } = serviceOf(call)
  changeDay(notice, machineId, call.need('leaseEndDate'), '退租日期')
  return null
})

/** Corrected before the customer is asked to confirm. */
on(Apis.performance.updateLeaseTime, (call) => {
  const { notice, machineId } = serviceOf(call)
  const isExit = notice.kind === 'EXIT_NOTICE'
  const name = isExit ? 'leaseEndTime' : 'leaseBeginTime'
  changeDay(notice, machineId, call.need(name), isExit ? '退租日期' : '交付日期')
  return null
})
