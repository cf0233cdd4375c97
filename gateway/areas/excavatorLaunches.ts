import { Apis } from '@/services/apis'
import type { ExcavatorEnterApplyDevice, ExcavatorExitApplyDevice } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { entryDayOf, lineWith, termsOf, wishesFor } from '../business/orders/agreement'
import {
  enteringLines,
  freightIn,
  launch,
  launchedOrder,
  leavingLines,
  machinesOnSite,
  mayStillCome,
  nameOf,
  openLines,
  runningOrder,
  sendHome,
  siteIn,
  timeIn,
} from '../business/notices/launches'
import { leasesOf } from '../business/notices/leases'
import { freightLeft, owedFor, ledgerOf } from '../business/money/reckoning'
import { yuan } from '../business/money/rent'
import { hoursBehind } from '../business/machines/workSheet'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { merchants } from '../records/merchants'
import { models } from '../records/models'
import type { Order } from '../records/orders'
import { projects } from '../records/projects'
import type { Key } from '../store'

const { order: excavatorOrder, enter, exit } = Apis.excavator

function launchedContract(order: Order) {
  const launched = launchedOrder(order)
  const [contact] = launched.contactsList
  const { place } = projects.get(order.projectId)
  return {
    ...launched,
    bizType: merchants.get(order.merchantId).bizTypeCode,
    bizGroup: 1,
    projectAddr: { ...place, detailedAddress: place.fullAddress },
    logisticsMethod: termsOf(order).logisticsMethods,
    // What was agreed for there and back is charged once.
    logisticsAmount: String(freightLeft(order) / 100),
    firstContactsName: contact?.contactsName,
    firstContactsPhone: contact?.contactsPhone,
  }
}

/** Refuses to send machines to a customer who has yet to pay what was agreed for before they come. */
function enteredOrder<Name extends string>(call: Call<Name>, name: Name) {
  const order = runningOrder(call, name)
  const owed = owedFor(order)
  if (owed) throw new Refusal(400, `依据合同约定，还需预付${yuan(owed)}元，设备才可进场`)
  return order
}

on(excavatorOrder.enterApply, (call) => {
  endEntry(call)
  const order = enteredOrder(call, 'customerOrderId')
  return {
    ...launchedContract(order),
    devices: openLines(order).map(({ line, num }) => {
      const { name, tags, accessories } = wishesFor(order, line)
      return {
        contractDeviceId: line.id,
        deviceName: nameOf(line.spuId),
        skuName: name,
        tags: [...tags, mayStillCome(num)],
        count: num,
        useDays: line.leasingDays,
        leasingDays: line.leasingDays,
        entryDate: entryDayOf(order, line),
        appurtenance: accessories,
      }
    }),
  }
})

const endEntry = onCreate(enter.create, (call) => {
  const order = enteredOrder(call, 'orderId')
  const sent = listOf(call.data.deviceList as (ExcavatorEnterApplyDevice | null)[])
  const { id } = launch('ENTER_NOTICE', order, {
    lines: enteringLines(
      order,
      sent.map(({ contractDeviceId, count }) => ({ id: contractDeviceId, num: count })),
    ),
    machineIds: [],
    // Only a day is asked for: lorries come in the morning.
    time: `${timeIn(call, 'deliveryDate', '2020', '交付日期不正确').slice(0, 10)} 08:00:00`,
    logisticsMethod: numberOf(call.need('logisticsMethod')),
    freight: freightIn(call),
    remark: call.text('remark'),
    contact: [call.need('contactName'), call.need('contactPhone')],
    site: siteIn(call, 'deliveryAddress', order),
  })
  return { noticeTicketId: id }
})

on(excavatorOrder.exitApply, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  const leases = leasesOf(order).toReversed()
  const { charges } = ledgerOf(order)
  const rentDays = (machineId: Key) =>
    charges
      .filter((charge) => charge.order === order && charge.machineId === machineId)
      .reduce((sum, { rent }) => sum + (rent?.days ?? 0), 0)
  return {
    ...launchedContract(order),
    orderId: order.id,
    contractId: order.contractId,
    releaseTime: order.endDate,
    devices: machinesOnSite(order).map(({ id: machineId, modelId, factoryNo, isLent = false }) => {
      const lease = leases.find((row) => row.machineId === machineId)
      const wishes = lease && wishesFor(order, lineWith(order, lease.entry, machineId))
      const begin = lease?.begin ?? order.entryDate
      return {
        deviceInstanceId: machineId,
        deviceName: models.get(modelId).name,
        factoryNo,
        tags: [...(isLent ? ['外协'] : []), ...(wishes?.tags ?? [])],
        appurtenance: wishes?.accessories,
        rentDays: rentDays(machineId),
        runningTime: hoursBehind({ machineId, begin }),
        coordination: isLent,
        enterLogisticsMethods: lease?.entry.logisticsMethod ?? 1,
        enterCheckTime: begin,
      }
    }),
  }
})

onCreate(exit.submit, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  const sent = listOf(call.data.devices as (ExcavatorExitApplyDevice | null)[])
  const own = machinesOnSite(order)
  const machineIds = sent.map(({ deviceInstanceId }) => {
    const machine = own.find(({ id }) => isSameId(id, deviceInstanceId))
    if (!machine) throw new Refusal(400, '部分设备已发起退场，请重新选择')
    return machine.id
  })
  if (!machineIds.length) throw new Refusal(400, '请选择设备')
  const time = timeIn(call, 'estimatedLeaseEndDate', order.entryDate.slice(0, 10), '退租日期不能早于进场日期')
  const { id } = launch('EXIT_NOTICE', order, {
    ...leavingLines(order, machineIds),
    machineIds,
    time,
    leavingTime: call.text('latestLeaveDate')
      ? timeIn(call, 'latestLeaveDate', time, '离场日期不能早于退租日期')
      : undefined,
    stayDays: numberOf(call.text('estimatedStayDay')) || undefined,
    logisticsMethod: numberOf(call.need('logisticsMethod')),
    freight: freightIn(call),
    remark: call.text('remark'),
    contact: [call.need('contactName'), call.need('contactPhone')],
    site: siteIn(call, 'loadAddress', order),
  })
  sendHome(machineIds)
  return id
})
