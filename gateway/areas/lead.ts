import { Apis } from '@/services/apis'
import { isPhone } from '../business/people/isPhone'
import { couponFault } from '../business/shop/leadPrices'
import {
  callsOf,
  distanceOf,
  leadDetail,
  marketLead,
  offerStatus,
  orderOf,
  takenLead,
} from '../business/shop/leadRecord'
import { refundCheck } from '../business/shop/leadRefund'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { accounts } from '../records/accounts'
import { coupons } from '../records/coupons'
import { leadCalls, leadOrders, leads, lentNumber, type Lead } from '../records/leads'
import { minutesAgo, now } from '../time'

const { lead: market, setting } = Apis.merchant

const newestFirst = (time: (lead: Lead) => string) => (one: Lead, other: Lead) =>
  time(other).localeCompare(time(one))

const hallOrders = (call: Call): Record<string, (one: Lead, other: Lead) => number> => ({
  1: newestFirst(({ publishedAt }) => publishedAt),
  2: (one, other) => (distanceOf(call, one) ?? 0) - (distanceOf(call, other) ?? 0),
})

on(market.list, (call) => {
  const coupon = call.text('couponId') ? call.record(coupons, 'couponId', '优惠券不存在') : undefined
  const isForSale = (lead: Lead) => offerStatus(call, lead) === 1 && !orderOf(call, lead)
  const wants = (lead: Lead) => !coupon || (isForSale(lead) && !couponFault(coupon, lead))
  const found = call.list(leads).filter(wants)
  const order = memberOf(hallOrders(call), call.text('orderField'))
  return call.page((order ? found.sort(order) : found).map((lead) => marketLead(call, lead)))
})

on(market.leadsExposure, (call) => {
  const { id } = call.merchant
  for (const leadId of call.texts('ids')) {
    const lead = call.find(leads, leadId)
    if (lead && !lead.shownTo.includes(id)) lead.shownTo.push(id)
  }
  return true
})

on(market.detail, (call) => leadDetail(call, call.record(leads, 'leadsId', '线索不存在')))

const takenLeads = (call: Call) => call.list(leads).filter((lead) => orderOf(call, lead))

on(market.record, (call) => {
  const times: Record<string, (lead: Lead) => string> = {
    1: (lead) => callsOf(call, lead)[0]?.time ?? '',
    2: ({ publishedAt }) => publishedAt,
  }
  const byPurchase = (lead: Lead) => orderOf(call, lead)?.time ?? ''
  const time = memberOf(times, call.text('selectType')) ?? byPurchase
  return call.page(
    takenLeads(call)
      .sort(newestFirst(time))
      .map((lead) => takenLead(call, lead)),
  )
})

/** The customer called first, in these days, and nobody has called him back. */
on(market.notAnswerRecord, (call) => {
  const since = minutesAgo((Number(call.text('dayCounts')) || 7) * 24 * 60)
  const isWaiting = (lead: Lead) => {
    const calls = callsOf(call, lead)
    const isOpen = calls.every(({ isOutgoing, duration }) => !isOutgoing && !duration)
    return orderOf(call, lead)?.isCustomersCall && isOpen && (calls[0]?.time ?? '') >= since
  }
  return call.page(
    takenLeads(call)
      .filter(isWaiting)
      .map((lead) => takenLead(call, lead)),
  )
})

/** Lends a number for one call. No phone network is at hand: whoever gets the number has called with it. */
on(market.getCustomerPhone, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const order = orderOf(call, lead)
  if (order?.status !== 10) throw new Refusal(403, order ? '已退款线索不支持拨打' : '请先购买线索')
  if (lead.cancelType || lead.isOverdue) throw new Refusal(400, '线索已失效，无法联系客户')
  if (!isPhone(call.need('merchantPhone'))) throw new Refusal(400, '主叫号码不正确')
  const number = lentNumber(lead.id)
  leadCalls.add({
    merchantId: call.merchant.id,
    leadId: lead.id,
    number,
    time: now(),
    isOutgoing: true,
    duration: lead.answers ? 73 : 0,
  })
  return { virtuallyPhone: number }
})

on(market.refundPreCheck, (call) => {
  const order = call.record(leadOrders, 'orderId', '订单不存在')
  return refundCheck(order, callsOf(call, leads.get(order.leadId)))
})

on(setting.getCallPhone, ({ account }) => ({ phone: account.callPhone ?? account.phone }))

on(setting.saveCallPhone, (call) => {
  const callPhone = call.need('phone')
  if (!isPhone(callPhone)) throw new Refusal(400, '请输入正确手机号')
  accounts.update(call.account, { callPhone })
  return true
})
