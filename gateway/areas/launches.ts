import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { EnterApplyDevice, ExitApplyDevice } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { linesOf, termsOf } from '../business/orders/agreement'
import { freightFor } from '../business/transport/freight'
import {
  enteringLines,
  freightIn,
  inStock,
  launch,
  launchedOrder,
  leavingLines,
  machineCount,
  machinesOnSite,
  mayStillCome,
  nameOf,
  notBeforeNow,
  openLines,
  runningOrder,
  sendHome,
  siteIn,
  stillToCome,
  timeIn,
} from '../business/notices/launches'
import { modelsFor } from '../business/notices/noticeRecord'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { spuOf } from '../records/machines'
import { notices } from '../records/notices'
import { opportunities } from '../records/opportunities'
import { orders, type Order } from '../records/orders'
import { projects } from '../records/projects'
import { refitPrices } from '../records/refitPrices'
import { warehouses } from '../records/warehouses'
import type { Key } from '../store'

const { enter, exit } = Apis.performance

/** Stores' servers call a position by whole names. */
function addressOf({ projectId }: Order) {
  const { lat: latitude, lng: longitude, ...place } = projects.get(projectId).place
  return { ...place, latitude, longitude, detailedAddress: place.fullAddress }
}

/** With today and the last day. */
const daysLeft = ({ endDate }: Order) =>
  Math.max(dayjs(endDate).add(1, 'day').diff(dayjs().startOf('day'), 'day'), 0)

on(enter.apply, (call) => {
  endEntry(call)
  const order = runningOrder(call, 'customerOrderId')
  const remaining = daysLeft(order)
  return {
    ...launchedOrder(order),
    projectAddr: addressOf(order),
    expDate: order.endDate,
    expDateRemainDays: remaining,
    expReminder: remaining < 30,
    logisticsMethods: termsOf(order).logisticsMethods,
    devices: openLines(order).map(({ line, num }) => ({
      customerOrderDeviceId: line.id,
      deviceName: nameOf(line.spuId),
      tags: [`租期${line.leasingDays}天`, mayStillCome(num)],
      num,
      orderDeviceNum: line.num,
      leasingDays: line.leasingDays,
      spuMapping: modelsFor(line),
    })),
  }
})

on(enter.getRefitStopper, (call) => {
  const order = call.record(orders, 'bizId', '订单不存在')
  const types = opportunities.get(order.opportunityId).refitPrices ?? refitPrices
  if (!types.length) return { noOperableMsg: '门店未配置改装服务' }
  return {
    refitStopperVOList: types.map(({ refitTypeName, refitList }, index) => ({
      refitTypeCode: `REFIT${index + 1}`,
      refitTypeName,
      categoryName: refitTypeName?.replace('改装', ''),
      refitList: listOf(refitList).map((item) => ({
        ...item,
        refitItemDisplayName: item.refitItemFullName,
        refitTypeName,
      })),
    })),
  }
})

const devicesIn = (call: Call<'deviceList'>) => listOf(call.data.deviceList as (EnterApplyDevice | null)[])

const sentLines = (call: Call<'deviceList'>, order: Order) =>
  enteringLines(
    order,
    devicesIn(call).map(({ customerOrderDeviceId: id, ...line }) => ({ id, ...line })),
  )

/** What was agreed for all machines is no price for the rest of them. */
on(enter.getOrderFreight, (call) => {
  const order = call.record(orders, 'orderId', '订单不存在')
  const isWhole = linesOf(order).every((line) => stillToCome(order, line) === line.num)
  return { calcSuccess: true, freight: isWhole ? termsOf(order).logisticFee : undefined }
})

/** The agreed freight applies when exactly the order's machines come; any other set is priced anew. */
on(Apis.enter.freightPriceCalc, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  const lines = sentLines(call, order)
  const orderSameFlag =
    lines.length === order.lines.length &&
    linesOf(order).every(({ id, num }) => lines.some((line) => line.lineId === id && line.num === num))
  const agreed = termsOf(order).logisticFee
  if (orderSameFlag && agreed) return { orderSameFlag, calcSuccess: true, freight: agreed }
  const [warehouse] = call.list(warehouses)
  const count = lines.reduce((sum, { num }) => sum + num, 0)
  const freight = warehouse && freightFor(count, warehouse.place, siteIn(call, 'deliveryAddress', order))
  return freight === undefined
    ? { orderSameFlag, calcSuccess: false, toast: '该工程超出可计算运费的范围' }
    : { orderSameFlag, calcSuccess: true, freight }
})

on(enter.createValid, (call) => {
  const short = sentLines(call, runningOrder(call, 'customerOrderId')).filter(
    ({ spuId, num }) => inStock(call, spuId) < num,
  )
  return {
    result: !short.length,
    deviceInfoList: short.map(({ spuId }) => ({
      customerSellItemName: nameOf(spuId),
      quantity: inStock(call, spuId),
    })),
  }
})

const endEntry = onCreate(enter.create, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  const { id } = launch('ENTER_NOTICE', order, {
    lines: sentLines(call, order),
    machineIds: [],
    time: notBeforeNow(call, 'preEntryTime'),
    logisticsMethod: numberOf(call.need('logisticsMethods')),
    freight: freightIn(call),
    remark: call.text('enterSiteRequirementNote'),
    contact: [call.need('firstContactsName'), call.need('firstContactsPhone')],
    site: siteIn(call, 'deliveryAddress', order),
  })
  return id
})

const ofType = (order: Order, spuId: Key) => machinesOnSite(order).filter(({ id }) => spuOf(id) === spuId)

on(exit.apply, (call) => {
  endExit(call)
  const order = runningOrder(call, 'customerOrderId')
  const entries = call
    .list(notices)
    .filter(({ orderId, kind }) => orderId === order.id && kind === 'ENTER_NOTICE')
  return {
    ...launchedOrder(order),
    projectAddr: addressOf(order),
    logisticsMethods: termsOf(order).logisticsMethods,
    hasSelfPickupNotice: entries.some(({ logisticsMethod }) => logisticsMethod === 2),
    applyDevices: order.lines
      .map(({ spuId, leasingDays }) => ({
        customerSellItemId: spuId,
        customerSellItemName: nameOf(spuId),
        tags: [`租期${leasingDays}天`],
        count: ofType(order, spuId).length,
        maxCount: ofType(order, spuId).length,
      }))
      .filter(({ maxCount }) => maxCount),
  }
})

on(exit.getRentingDevices, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  return {
    remoteRentingDevices: order.lines
      .map(({ spuId }) => ({ name: nameOf(spuId), own: ofType(order, spuId) }))
      .filter(({ own }) => own.length)
      .map(({ name, own }) => ({
        customerSellItemName: name,
        num: own.length,
        rentingDeviceInstances: own.map(({ selfNo, isLent = false }) => ({ selfNo, hasLending: isLent })),
      })),
  }
})

const endExit = onCreate(exit.create, (call) => {
  const order = runningOrder(call, 'customerOrderId')
  const sent = listOf(call.data.customerOrderDeviceRequirements as (ExitApplyDevice | null)[])
  const lines = sent.map(({ customerSellItemId, count }) => {
    const line = order.lines.find(({ spuId }) => isSameId(spuId, customerSellItemId))
    if (!line) throw new Refusal(400, '设备不在该订单内')
    return { spuId: line.spuId, num: machineCount(count) }
  })
  if (!lines.length) throw new Refusal(400, '请选择设备')
  const machineIds = lines.flatMap(({ spuId, num }) => {
    const own = ofType(order, spuId)
    if (own.length < num) throw new Refusal(400, `${nameOf(spuId)}可退场数量不足，请重新选择`)
    return own.slice(0, num).map(({ id }) => id)
  })
  const time = notBeforeNow(call, 'releaseTime')
  const { id } = launch('EXIT_NOTICE', order, {
    ...leavingLines(order, machineIds),
    machineIds,
    time,
    leavingTime: timeIn(call, 'exitSiteTime', time, '离场时间不能早于退租时间'),
    logisticsMethod: numberOf(call.need('logisticsMethods')),
    freight: 0,
    remark: call.text('note'),
    isExchange: call.text('operationType') === '2',
    contact: [call.need('firstContactsName'), call.need('firstContactsPhone')],
    site: siteIn(call, 'deliveryAddress', order),
  })
  sendHome(machineIds)
  return id
})
