import dayjs from 'dayjs'
import type { LeadCallRecord, LeadDetailRecord, LeadRecordItem, MarketLead } from '@/services/apis/types'
import type { Caller } from '../../caller'
import type { Call } from '../../endpoints'
import { kilometres } from '../../platform/kilometres'
import {
  leadCalls,
  leadOrders,
  leadRefunds,
  type Lead,
  type LeadCall,
  type LeadOrder,
} from '../../records/leads'
import { merchants } from '../../records/merchants'
import { now, TIME } from '../../time'
import { pricesOf } from './leadPrices'

const PAID = 10
const OFFERED = 1
const TAKEN = 3
/** Within this many minutes of the purchase the customer wants to be called. */
export const FIRST_CALL = 30

/** This merchant's own offer of a lead. */
export const offerIdOf = (lead: Lead, merchantId = '') => `${lead.id}${merchantId}`

/** The merchant's latest purchase of a lead. */
export const orderOf = (caller: Caller, lead: Lead) =>
  caller.list(leadOrders).findLast(({ leadId }) => leadId === lead.id)

/** The offer's status for this merchant: "taken" once another one has bought the lead. */
export function offerStatus(caller: Caller, lead: Lead) {
  const isSold = leadOrders.all().some(({ leadId, status }) => leadId === lead.id && status === PAID)
  return lead.status === OFFERED && isSold && !orderOf(caller, lead) ? TAKEN : lead.status
}

export const callsOf = (caller: Caller, lead: Lead) =>
  caller
    .list(leadCalls)
    .filter(({ leadId }) => leadId === lead.id)
    .sort((one, other) => other.time.localeCompare(one.time) || Number(other.id) - Number(one.id))

const sourceOf = (order: LeadOrder) => (order.isCustomersCall ? '客户来电' : '线索大厅')

/** Kilometres from the merchant's warehouse, as the crow flies; nothing before he has said where it is. */
export function distanceOf(caller: Caller, lead: Lead) {
  const own = merchants.find(caller.account.merchantId)?.place
  return own?.lat ? kilometres(own, lead.place) : undefined
}

export const marketLead = (caller: Caller, lead: Lead): MarketLead => {
  const order = orderOf(caller, lead)
  const { merchantId } = caller.account
  const distance = distanceOf(caller, lead)
  return {
    leadId: lead.id,
    merchantLeadRelationId: offerIdOf(lead, merchantId),
    leadsDesc: lead.title,
    submitTimeAgoFromNow: `${dayjs(lead.publishedAt).format('MM-DD HH:mm')}发布`,
    customDateDesc: dayjs(lead.entryDate).format('M月D日'),
    distance: distance === undefined ? '' : `${distance.toFixed(1)}km`,
    distanceCalcFlag: false,
    leadUseDevicePlace: lead.place,
    bizTags: lead.tags.map((value) => ({ value, color: 'orange', size: 'sm' })),
    leadsViewed: merchantId && lead.shownTo.includes(merchantId) ? 2 : 1,
    displayOptimizeMatchDistance: lead.isRemote,
    ...pricesOf(caller, lead),
    leadsType: order?.isCustomersCall ? 1 : 2,
    leadsPurchaseStatus: offerStatus(caller, lead),
    overShowTime: lead.hours,
    overShowTimeFlag: lead.isOverdue,
    b2cLeadsStatus: lead.cancelType ? 99 : 1,
    leadsCancelType: lead.cancelType,
    ...(order && { orderInfo: { orderStatus: order.status, orderSourceDescToApplet: sourceOf(order) } }),
  }
}

const callRecord = ({ number, time, isOutgoing, duration }: LeadCall): LeadCallRecord => ({
  bindNum: number,
  virtuallyPhone: number,
  dateTime: time,
  callStatus: duration ? 2 : 1,
  callDuration: duration ? `通话${Math.floor(duration / 60)}分${duration % 60}秒` : '',
  callStatusDesc: duration ? '已接通' : isOutgoing ? '客户未接听' : '未接来电',
  callType: isOutgoing ? 2 : 1,
})

/** What the merchant should do next about a lead that he has taken. */
function tipsOf(lead: Lead, order: LeadOrder, calls: LeadCall[]) {
  const [latest] = calls
  if (order.status !== PAID || lead.isOverdue || lead.cancelType) return { tipsType: 3 }
  if (!latest) {
    return { tipsType: 1, suggestTime: dayjs(order.time).add(FIRST_CALL, 'minute').format(TIME) }
  }
  if (latest.duration) return undefined
  if (!latest.isOutgoing) return { tipsType: 6 }
  return { tipsType: calls.filter(({ isOutgoing }) => isOutgoing).length > 1 ? 5 : 4 }
}

const followUp = (caller: Caller, lead: Lead) => {
  const order = orderOf(caller, lead)
  return {
    issuedTime: lead.publishedAt,
    serverCurrentTime: now(),
    tipsInfo: order && tipsOf(lead, order, callsOf(caller, lead)),
  }
}

/** A lead as the list of the merchant's own ones carries it. */
export function takenLead(caller: Caller, lead: Lead): LeadRecordItem {
  const calls = callsOf(caller, lead)
  const { orderInfo, ...record } = marketLead(caller, lead)
  return {
    ...record,
    ...followUp(caller, lead),
    orderStatus: orderInfo?.orderStatus,
    orderSourceDescToApplet: orderInfo?.orderSourceDescToApplet,
    callCount: calls.filter(({ duration }) => duration).length,
    phoneCard: calls[0] && callRecord(calls[0]),
  }
}

function orderInfo(caller: Caller, lead: Lead, order: LeadOrder) {
  const refund = caller.list(leadRefunds).findLast(({ orderId }) => orderId === order.id)
  return {
    orderId: order.id,
    orderCode: `XS${order.id}${lead.id}`,
    orderStatus: order.status,
    orderSourceDescToApplet: sourceOf(order),
    paymentPrice: order.paid,
    amountOfDiscount: order.isCustomersCall ? 0 : lead.discount,
    cardDiscountAmount: order.cardDiscount,
    couponDiscountAmount: order.couponDiscount,
    paymentTime: order.time,
    refundTime: order.refundedAt,
    enableRefundFlag:
      order.status === PAID && !order.isCustomersCall && lead.price > 0 && refund?.status !== 0,
    orderInfoRefund: refund && { orderRefundId: refund.id, refundStatus: refund.status },
  }
}

export function leadDetail(caller: Call, lead: Lead): LeadDetailRecord {
  const order = orderOf(caller, lead)
  const photos = lead.photos.map((path) => ({ url: caller.address(path) }))
  return {
    ...marketLead(caller, lead),
    ...followUp(caller, lead),
    consumerPhone: lead.phone,
    urgentFlag: lead.isUrgent && (!order || order.status === PAID),
    bizExt: {
      deviceParams: [
        ...lead.needs.map((need) => ({ ...need, fieldType: 1 })),
        ...(photos.length ? [{ label: '参考图片', value: photos, fieldType: 5 }] : []),
      ],
    },
    callDetailList: callsOf(caller, lead).map(callRecord),
    ...(order && { orderInfo: orderInfo(caller, lead, order) }),
  }
}
