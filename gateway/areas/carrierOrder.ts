import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import { carriedLines } from '../business/transport/carriage'
import { freightOver, isInReach, vehiclesNeeded } from '../business/transport/freight'
import { awaitsCarrier, noticeOf } from '../business/notices/noticeRecord'
import {
  minutesBetween,
  routeOf,
  shift,
  tripsOf,
  wayOf,
  yardsOn,
  type Trip,
} from '../business/transport/stops'
import { on, onCreate, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { rowsIn } from '../rowsIn'
import { staffOf } from '../records/accounts'
import { tonsOf } from '../records/machines'
import { CARRIER, merchants, OTHER_CARRIERS } from '../records/merchants'
import { notices, type Notice } from '../records/notices'
import { carrierOrders, carrierOrdersOf } from '../records/transports'
import { typeFor, vehicleTypes } from '../records/vehicles'
import type { Key } from '../store'

/** The store has a contract with the first company; the last one gives no estimates. */
const companies = [CARRIER, ...OTHER_CARRIERS]

function openNotice(call: Call<'noticeTicketId'>) {
  const notice = noticeOf(call, 'noticeTicketId')
  const isOut = notice.stage === 'transport' && notice.kind === 'ENTER_NOTICE' && awaitsCarrier(notice)
  if (notice.stage !== 'outbound' && !isOut) throw new Refusal(400, '该通知单当前状态不可提交承运单')
  if (carrierOrdersOf(notice.id).length) throw new Refusal(400, '该通知单已提交承运单，请勿重复提交')
  return notice
}

/** The form sends its lines back with each estimate, and so tells which notice that is for. */
const linesShown = (notice: Notice, trips: Trip[], call: Call) =>
  trips.flatMap((trip) =>
    carriedLines(notice, trip.machineIds, call).map((line) => ({
      ...line,
      deviceName: trips[1] ? `${line.deviceName}（${yardsOn(trip)}）` : line.deviceName,
      noticeTicketId: notice.id,
    })),
  )

on(Apis.transport.expressOrderSubmitPageRender, (call) => {
  const notice = openNotice(call)
  const trips = tripsOf(notice)
  if (!trips.length) throw new Refusal(400, '该通知单还没有设备，不可提交承运单')
  const { loadingInfo, unloadingInfo } = routeOf({ noticeId: notice.id, machineIds: notice.machineIds })
  return {
    expressOrderCode: `CY${notice.id}`,
    loadingInfo,
    unloadingInfo,
    deviceCustomerSellItemList: linesShown(notice, trips, call),
    logisticsMerchants: companies.map((id) => ({
      id,
      name: merchants.get(id).name,
      isCooperated: id === CARRIER,
    })),
  }
})

const costOf = (trip: Trip) => freightOver(wayOf(trip), trip.machineIds.length)

/** What a company charges; undefined when it gives no estimate or no carrier goes there. */
function priceOf(company: Key, trips: Trip[]) {
  if (company === OTHER_CARRIERS[1] || !trips.every((trip) => isInReach(wayOf(trip)))) return undefined
  const freight = trips.reduce((sum, trip) => sum + costOf(trip), 0)
  return company === CARRIER ? freight : Number((freight * 1.085).toFixed(2))
}

/** What a lorry has to bear at most. */
const heaviestOf = (trips: Trip[]) =>
  Math.max(...trips.map(({ machineIds }) => tonsOf(machineIds) / vehiclesNeeded(machineIds.length)))

on(Apis.transport.freightEstimate, (call) => {
  const company = companies.find((id) => id === call.need('logisticsMerchantId'))
  if (!company) throw new Refusal(404, '物流公司不存在')
  const devices = rowsIn(call.data.devices)
  const notice = call.find(notices, String(devices[0]?.noticeTicketId))
  if (!notice) throw new Refusal(404, '通知单不存在')
  const trips = tripsOf(notice)
  const freight = priceOf(company, trips)
  if (freight === undefined) return { strategies: [] }
  return {
    freight,
    distance: Number(trips.reduce((sum, trip) => sum + wayOf(trip), 0).toFixed(1)),
    devices: devices.map(({ deviceName, num }) => ({ name: String(deviceName ?? ''), num: numberOf(num) })),
    strategies: [
      {
        truck: { name: vehicleTypes[typeFor(heaviestOf(trips))].name },
        num: trips.reduce((sum, trip) => sum + vehiclesNeeded(trip.machineIds.length), 0),
      },
    ],
  }
})

/** Each order's part of what was agreed for all of them; the first one gets what is left of the cents. */
function partsOf(freight: string, trips: Trip[]) {
  const whole = trips.reduce((sum, trip) => sum + costOf(trip), 0)
  const parts = trips.slice(1).map((trip) => money.add(((Number(freight) * costOf(trip)) / whole).toFixed(2)))
  return [money.subtract(freight, money.add(...parts)), ...parts]
}

/** The position in an address that was sent. */
function pointIn<Name extends string>(call: Call<Name>, name: Name) {
  const address: unknown = call.data[name]
  const [lat, lng] = isRecord(address) ? [numberOf(address.lat), numberOf(address.lng)] : []
  if (!lat || !lng) throw new Refusal(400, '装卸地址缺少定位，无法估算')
  return { lat, lng }
}

function timeIn<Name extends string>(call: Call<Name>, name: Name) {
  const time = call.need(name)
  if (!dayjs(time).isValid()) throw new Refusal(400, '时间格式有误')
  return time
}

const minutesIn = (call: Call<'loadingAddress' | 'unloadingAddress'>) =>
  minutesBetween(pointIn(call, 'loadingAddress'), pointIn(call, 'unloadingAddress'))

on(Apis.transport.expressOrderLoadingTimeEstimate, (call) => ({
  loadingTime: shift(timeIn(call, 'unloadingTime'), -minutesIn(call)),
}))

on(Apis.transport.expressOrderUnloadingTimeEstimate, (call) => ({
  unloadingTime: shift(timeIn(call, 'loadingTime'), minutesIn(call)),
}))

onCreate(Apis.transport.expressOrderSubmit, (call) => {
  const notice = openNotice(call)
  const carrierId = companies.find((id) => id === call.need('logisticsCompanyId'))
  if (!carrierId) throw new Refusal(404, '物流公司不存在')
  const freight = call.need('freight')
  if (!/^\d{1,8}(\.\d{1,2})?$/.test(freight)) throw new Refusal(400, '运费格式有误')
  const trips = tripsOf(notice)
  const agreed = carrierId === CARRIER ? priceOf(CARRIER, trips) : undefined
  if (agreed !== undefined && Number(freight) !== agreed) {
    throw new Refusal(400, '运费与协议价不符，请重新选择物流公司')
  }
  const [pickTime, arriveTime] = [timeIn(call, 'estimatePickTime'), timeIn(call, 'estimateArriveTime')]
  if (pickTime >= arriveTime) throw new Refusal(400, '装车时间须早于卸车时间')
  const handedTo = staffOf(carrierId)
    .filter(({ role }) => role === 'carrier')
    .map(({ id }) => id)
  notices.update(notice, { logisticsMethod: 1, deliverer: undefined, handedTo })
  const parts = partsOf(freight, trips)
  for (const [index, trip] of trips.entries()) {
    carrierOrders.add({
      ...trip,
      merchantId: notice.merchantId,
      code: trips[1] ? `CY${notice.id}-${index + 1}` : `CY${notice.id}`,
      carrierId,
      handedTo,
      status: 'PENDING',
      freight: parts[index],
      siteTime: notice.kind === 'ENTER_NOTICE' ? arriveTime : pickTime,
    })
  }
  return true
})
