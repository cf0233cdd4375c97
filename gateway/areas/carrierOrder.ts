import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import { carriedLines, minutesBetween, routeOf, shift } from '../business/carriage'
import { freightFor } from '../business/freight'
import { awaitsCarrier, noticeOf, partiesOf } from '../business/noticeRecord'
import { tell } from '../business/telling'
import { on, onCreate, type Call } from '../endpoints'
import { kilometres } from '../platform/kilometres'
import { Refusal } from '../refusal'
import { staffOf } from '../seed/accounts'
import { CARRIER, merchants, OTHER_CARRIERS } from '../seed/merchants'
import { doneOnce } from '../seed/messages'
import { notices, type Notice } from '../seed/notices'
import { placeAt, type Place } from '../seed/places'
import { carrierOrders } from '../seed/transports'
import type { Key } from '../store'

type Point = Pick<Place, 'lat' | 'lng'>

/** The store has a contract with the first company; the last one gives no estimates. */
const companies = [CARRIER, ...OTHER_CARRIERS]

function openNotice(call: Call) {
  const notice = noticeOf(call, 'noticeTicketId')
  const isOut = notice.stage === 'transport' && notice.kind === 'ENTER_NOTICE' && awaitsCarrier(notice)
  if (notice.stage !== 'outbound' && !isOut) throw new Refusal(400, '该通知单当前状态不可提交承运单')
  if (call.list(carrierOrders).some(({ noticeId }) => noticeId === notice.id)) {
    throw new Refusal(400, '该通知单已提交承运单，请勿重复提交')
  }
  return notice
}

on(Apis.transport.expressOrderSubmitPageRender, (call) => {
  const notice = openNotice(call)
  const { loadingInfo, unloadingInfo } = routeOf(notice)
  return {
    expressOrderCode: `CY${notice.id}`,
    loadingInfo,
    unloadingInfo,
    deviceCustomerSellItemList: carriedLines(notice, notice.lines, call),
    logisticsMerchants: companies.map((id) => ({
      id,
      name: merchants.get(id).name,
      isCooperated: id === CARRIER,
    })),
  }
})

/** What a company charges; undefined when it gives no estimate or no carrier goes there. */
function priceOf(company: Key, count: number, from: Point, to: Point) {
  const freight = freightFor(count, { ...placeAt(0), ...from }, { ...placeAt(0), ...to })
  if (!count || freight === undefined || company === OTHER_CARRIERS[1]) return undefined
  return company === CARRIER ? freight : Number((freight * 1.085).toFixed(2))
}

/** The position in an address that was sent. */
function pointIn(call: Call, name: string) {
  const address = call.data[name]
  const [lat, lng] = isRecord(address) ? [numberOf(address.lat), numberOf(address.lng)] : []
  if (!lat || !lng) throw new Refusal(400, '装卸地址缺少定位，无法估算')
  return { lat, lng }
}

on(Apis.transport.freightEstimate, (call) => {
  const company = companies.find((id) => id === call.need('logisticsMerchantId'))
  if (!company) throw new Refusal(404, '物流公司不存在')
  const [from, to] = [pointIn(call, 'originAddress'), pointIn(call, 'destinationAddress')]
  const devices = listOf(Array.isArray(call.data.devices) ? call.data.devices.filter(isRecord) : [])
  const count = devices.reduce((sum, { num }) => sum + numberOf(num), 0)
  const freight = priceOf(company, count, from, to)
  if (freight === undefined) return { strategies: [] }
  return {
    freight,
    distance: Number(kilometres(from, to).toFixed(1)),
    devices: devices.map(({ deviceName, num }) => ({ name: String(deviceName ?? ''), num: numberOf(num) })),
    strategies: [{ truck: { name: '10吨板车' }, num: Math.ceil(count / 2) }],
  }
})

/** What the carrier with a contract charges for the notice's route. */
function agreedPrice(notice: Notice) {
  const { loadingInfo, unloadingInfo } = routeOf(notice)
  const count = notice.lines.reduce((sum, { num }) => sum + num, 0)
  return priceOf(CARRIER, count, loadingInfo.loadingAddress, unloadingInfo.unloadingAddress)
}

function timeIn(call: Call, name: string) {
  const time = call.need(name)
  if (!dayjs(time).isValid()) throw new Refusal(400, '时间格式有误')
  return time
}

const minutesIn = (call: Call) =>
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
  const agreed = carrierId === CARRIER ? agreedPrice(notice) : undefined
  if (agreed !== undefined && Number(freight) !== agreed) {
    throw new Refusal(400, '运费与协议价不符，请重新选择物流公司')
  }
  const [pickTime, arriveTime] = [timeIn(call, 'estimatePickTime'), timeIn(call, 'estimateArriveTime')]
  if (pickTime >= arriveTime) throw new Refusal(400, '装车时间须早于卸车时间')
  const handedTo = staffOf(carrierId)
    .filter(({ role }) => role === 'carrier')
    .map(({ id }) => id)
  const { id: noticeId, merchantId } = notice
  const order = carrierOrders.add({
    merchantId,
    noticeId,
    carrierId,
    handedTo,
    status: 'PENDING',
    freight,
    pickTime,
    arriveTime,
  })
  notices.update(notice, { logisticsMethod: 1, deliverer: undefined, handedTo })
  const content = `${partiesOf(notice).project.name}有设备待运输，请尽快派车。`
  const params = { expressOrderId: order.id }
  const isDispatched = doneOnce(() => order.status !== 'PENDING')
  tell(handedTo, ['TRANSPORT', '运输'], '新的承运单', content, '/dispatch/detail', params, isDispatched)
  return true
})
