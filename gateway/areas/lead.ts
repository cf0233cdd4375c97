import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { MarketLead } from '@/services/apis/types'
import { on, type Call } from '../endpoints'
import { memberOf } from '../memberOf'
import { Refusal } from '../refusal'
import { leadOrders, leads, type Lead } from '../seed/leads'
import { now } from '../time'

/** This merchant's own offer of a lead. */
const offerIdOf = (lead: Lead, merchantId = '') => `${lead.id}${merchantId}`

/** The merchant's latest purchase of a lead. */
const orderOf = (call: Call, lead: Lead) => call.list(leadOrders).findLast(({ leadId }) => leadId === lead.id)

const marketLead = (call: Call, lead: Lead): MarketLead => {
  const order = orderOf(call, lead)
  return {
    leadId: lead.id,
    merchantLeadRelationId: offerIdOf(lead, call.account.merchantId),
    leadsDesc: lead.title,
    submitTimeAgoFromNow: `${dayjs(lead.publishedAt).format('MM-DD HH:mm')}发布`,
    customDateDesc: dayjs(lead.entryDate).format('M月D日'),
    distance: `${lead.distance}km`,
    distanceCalcFlag: true,
    leadUseDevicePlace: lead.place,
    bizTags: lead.tags.map((value) => ({ value, color: 'orange', size: 'sm' })),
    leadsViewed: 1,
    standardPrice: lead.price,
    discountedPrice: lead.price - lead.discount,
    couponPrice: null,
    leadsType: 1,
    leadsPurchaseStatus: lead.status,
    overShowTime: lead.hours,
    overShowTimeFlag: lead.isOverdue,
    b2cLeadsStatus: lead.cancelType ? 99 : 1,
    leadsCancelType: lead.cancelType,
    ...(order && { orderInfo: { orderStatus: order.status } }),
  }
}

const orderings: Record<string, (one: Lead, other: Lead) => number> = {
  1: (one, other) => other.publishedAt.localeCompare(one.publishedAt),
  2: (one, other) => one.distance - other.distance,
}

on(Apis.merchant.lead.list, (call) => {
  const found = call.list(leads).sort(memberOf(orderings, call.text('orderField')) ?? (() => 0))
  return call.page(found.map((lead) => marketLead(call, lead)))
})

on(Apis.merchant.lead.record, (call) => {
  const bought = call.list(leads).filter((lead) => orderOf(call, lead))
  return call.page(
    bought.map((lead) => {
      const { orderInfo, ...record } = marketLead(call, lead)
      return { ...record, orderStatus: orderInfo?.orderStatus }
    }),
  )
})

on(Apis.merchant.lead.paymentConfirm, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const paymentAmount = lead.price - lead.discount
  return {
    paymentConfirm: {
      orderAmount: lead.price,
      discountAmount: lead.discount,
      payAmount: paymentAmount,
      combinationPayInfoMap: {
        ACCOUNT: [{ paymentAmount, paymentChannel: 'BALANCE', paymentMethod: 'ACCOUNT' }],
      },
    },
  }
})

on(Apis.merchant.lead.purchase, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const { id: merchantId } = call.merchant
  if (call.need('leadsInfoRelationId') !== offerIdOf(lead, merchantId)) throw new Refusal(400, '线索已失效')
  if (lead.status !== 1) throw new Refusal(400, '线索已被抢先跟进')
  if (orderOf(call, lead)) throw new Refusal(400, '您已购买该线索')
  const { id } = leadOrders.add({ leadId: lead.id, merchantId, status: 10, time: now() })
  return { placeOrder: { orderId: id } }
})
