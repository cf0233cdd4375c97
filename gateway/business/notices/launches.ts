import dayjs from 'dayjs'
import type { EnterApplyDevice, OperationCheck, SiteAddress } from '@/services/apis/types'
import { isRecord } from '@/services/isRecord'
import { listOf } from '@/services/listOf'
import { numberOf } from '@/services/numberOf'
import type { Call } from '../../endpoints'
import { Refusal } from '../../refusal'
import { customers } from '../../records/customers'
import { beginDelivery } from '../../records/deliveries'
import { machines, spuOf } from '../../records/machines'
import { merchants } from '../../records/merchants'
import { classes, models } from '../../records/models'
import { notices, type Notice, type NoticeKind, type NoticeLine } from '../../records/notices'
import { orders, type Order } from '../../records/orders'
import type { Place } from '../../records/places'
import { projects } from '../../records/projects'
import type { Draft, Key } from '../../store'
import { now, TIME } from '../../time'
import { linesOf, type AgreedLine } from '../orders/agreement'
import { lineOf } from './leases'
import { authorizersOf } from '../orders/orderParties'

/** The caller's order, as long as machines may come and go for it. */
export function runningOrder<Name extends string>(call: Call<Name>, name: Name) {
  const order = call.record(orders, name, '订单不存在')
  if (order.status !== 'COMPLETED_SIGN') throw new Refusal(400, '订单未签约或已结束，不能发起进退场')
  return order
}

/** What every launch shows of its order. */
export function launchedOrder(order: Order) {
  const { id, projectId, customerId, merchantId } = order
  const project = projects.get(projectId)
  return {
    customerOrderId: id,
    storeId: merchants.get(merchantId).storeId,
    merchantId,
    projectId,
    projectName: project.name,
    customerName: customers.get(customerId).name,
    contactsList: authorizersOf(order).map(({ authorizerName, authorizerPhone }) => ({
      contactsName: authorizerName,
      contactsPhone: authorizerPhone,
    })),
  }
}

/** The machines that may leave the order's site: the customer has taken them over. */
export const machinesOnSite = (order: Order) =>
  machines.all().filter(({ orderId, status }) => orderId === order.id && status === 'inService')

/** How many of a line no entry has asked for yet. Others may come for those that leave to be replaced. */
export function stillToCome(order: Order, { id, num }: AgreedLine) {
  const own = notices.all().filter(({ orderId, stage }) => orderId === order.id && stage !== 'cancelled')
  const countOf = (some: Notice[]) =>
    some.flatMap(({ lines }) => lines).reduce((sum, line) => sum + (line.lineId === id ? line.num : 0), 0)
  const entries = own.filter(({ kind }) => kind === 'ENTER_NOTICE')
  return Math.max(num - countOf(entries) + countOf(own.filter(({ isExchange }) => isExchange)), 0)
}

/** Whether entries have asked for all that was ordered. */
export const isAllSent = (order: Order) => linesOf(order).every((line) => !stillToCome(order, line))

/** The lines of which machines may still come. */
export function openLines(order: Order) {
  const lines = linesOf(order)
    .map((line) => ({ line, num: stillToCome(order, line) }))
    .filter(({ num }) => num)
  if (!lines.length) throw new Refusal(400, '该订单的设备已全部发起进场')
  return lines
}

/** Forms let a user ask for any number, so their lines say how many there are left. */
export const mayStillCome = (num: number) => `还可进场${num}台`

type SentLine = Pick<EnterApplyDevice, 'num' | 'leasingDays' | 'refitStoppers'> & { id?: unknown }

/** The lines of a new entry, each by the order's own. */
export function enteringLines(order: Order, sent: SentLine[]): NoticeLine[] {
  if (!sent.length) throw new Refusal(400, '请选择设备')
  const agreed = linesOf(order)
  return sent.map(({ id, num, leasingDays, refitStoppers }) => {
    const line = agreed.find((own) => own.id === String(id))
    if (!line) throw new Refusal(400, '设备不在该订单内')
    const refits = listOf(listOf(refitStoppers).map(({ refitItemFullName }) => refitItemFullName))
    return {
      lineId: line.id,
      spuId: line.spuId,
      num: machineCount(num),
      leasingDays: numberOf(leasingDays) || line.leasingDays,
      ...(refits.length && { refits }),
    }
  })
}

/** Refuses more machines than were ordered. */
function allowEntering(order: Order, lines: NoticeLine[]) {
  for (const line of linesOf(order)) {
    const left = stillToCome(order, line)
    const wanted = lines.reduce((sum, { lineId, num }) => sum + (lineId === line.id ? num : 0), 0)
    if (wanted > left) throw new Refusal(400, `${nameOf(line.spuId)}最多${mayStillCome(left)}`)
  }
}

/** The lines of a new exit, by the machines that leave. */
export function leavingLines(order: Order, machineIds: Key[]): Pick<Notice, 'lines' | 'lineIds'> {
  const agreed = linesOf(order)
  const lineFor = (id: Key) => lineOf(order, id) ?? agreed.find(({ spuId }) => spuId === spuOf(id))
  const lineIds = Object.fromEntries(machineIds.map((id) => [id, lineFor(id)?.id ?? '']))
  const lines = agreed.map(({ id: lineId, spuId }) => {
    return { lineId, spuId, num: machineIds.filter((id) => lineIds[id] === lineId).length }
  })
  return { lines: lines.filter(({ num }) => num), lineIds }
}

export function machineCount(count: unknown) {
  const number = numberOf(count)
  if (!Number.isInteger(number) || number < 1) throw new Refusal(400, '设备台量不正确')
  return number
}

/** How many machines of a type stand idle in the merchant's yards. */
export const inStock = (call: Call, spuId: Key) =>
  call
    .list(machines)
    .filter(({ modelId, status }) => status === 'leaveUnused' && models.get(modelId).spuId === spuId).length

export const nameOf = (spuId: Key) => classes.get(spuId).name

/** The sent site, where it was moved on the map. */
export function siteIn<Name extends string>(call: Call<Name>, name: Name, { projectId }: Order): Place {
  const { place } = projects.get(projectId)
  const value = call.data[name]
  const sent: SiteAddress = isRecord(value) ? value : {}
  const [lat, lng] = [numberOf(sent.latitude ?? sent.lat), numberOf(sent.longitude ?? sent.lng)]
  if (!lat || !lng || (lat === place.lat && lng === place.lng)) return place
  const fullAddress = sent.detailedAddress || place.fullAddress
  return {
    ...place,
    address: fullAddress,
    addressTitle: sent.addressTitle || fullAddress,
    fullAddress,
    lat,
    lng,
  }
}

/** A moment, or a day, that was sent. It may not lie before `earliest`. */
export function timeIn<Name extends string>(call: Call<Name>, name: Name, earliest: string, refusal: string) {
  const time = dayjs(call.need(name))
  if (!time.isValid()) throw new Refusal(400, '时间格式不正确')
  const text = time.format(TIME)
  if (text < earliest) throw new Refusal(400, refusal)
  return text
}

export const notBeforeNow = <Name extends string>(call: Call<Name>, name: Name) =>
  timeIn(call, name, now(), '所选时间已过，请重新选择')

const MOST_FREIGHT = 999999.99

export function freightIn(call: Call<'logisticsAmount'>) {
  const freight = Number(call.text('logisticsAmount') || 0)
  if (!(freight >= 0 && freight <= MOST_FREIGHT)) throw new Refusal(400, '运费金额不正确')
  return freight
}

type Launch = Pick<
  Notice,
  | 'lines'
  | 'lineIds'
  | 'machineIds'
  | 'time'
  | 'leavingTime'
  | 'stayDays'
  | 'logisticsMethod'
  | 'freight'
  | 'remark'
  | 'isExchange'
> & {
  contact: [name: string, phone: string]
  site: Place
}

/** Stores a new notice, whose machines are still to be chosen. */
export function launch(kind: NoticeKind, order: Order, wanted: Launch): Notice {
  if (kind === 'ENTER_NOTICE') allowEntering(order, wanted.lines)
  const {
    contact: [personName, phoneNo],
    site,
    ...own
  } = wanted
  const draft: Draft<Notice> = {
    ...own,
    kind,
    orderId: order.id,
    merchantId: order.merchantId,
    stage: 'dispatch',
    deliveryDates: {},
    handedTo: [],
    contact: { personName, phoneNo },
    site,
  }
  const notice = notices.add(draft)
  beginDelivery(notice)
  return notice
}

/** The machines stay at work until somebody comes for them. */
export function sendHome(machineIds: Key[]) {
  for (const id of machineIds) machines.update(machines.get(id), { status: 'waitExited' })
}

/** What there is to say of a time before anything is launched. */
export function remarkOnLaunch(
  call: Call<'customerOrderId' | 'noticeTicketType' | 'enterSiteTime' | 'exitSiteTime'>,
): OperationCheck {
  call.record(orders, 'customerOrderId', '订单不存在')
  const isEntry = call.need('noticeTicketType') === 'ENTER_NOTICE'
  const hour = dayjs(call.need(isEntry ? 'enterSiteTime' : 'exitSiteTime')).hour()
  const isNight = hour < 6 || hour >= 20
  return { operable: true, operableMsg: isNight ? '夜间装卸需客户提前向工地报备' : '' }
}
