import { Apis } from '@/services/apis'
import { on, type Call } from '../endpoints'
import { offerIdOf, offerStatus, orderOf } from '../leadRecord'
import { pricesOf } from '../leadPrices'
import { Refusal } from '../refusal'
import { leadOrders, leads } from '../seed/leads'
import { storefronts } from '../seed/storefronts'
import { now } from '../time'

const balanceOf = (call: Call) => storefronts.find(call.merchant.id)?.balance ?? 0

on(Apis.merchant.lead.paymentConfirm, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const { standardPrice, discountedPrice } = pricesOf(call, lead)
  const payInfo = { paymentAmount: discountedPrice, paymentChannel: 'BALANCE', paymentMethod: 'ACCOUNT' }
  return {
    standardPrice,
    discountedPrice,
    amountOfDiscount: standardPrice - discountedPrice,
    paymentConfirm: {
      paymentAmount: discountedPrice,
      availableBalanceAmount: balanceOf(call),
      combinationPayInfoMap: { ACCOUNT: [payInfo] },
    },
  }
})

on(Apis.merchant.lead.purchase, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const { id: merchantId } = call.merchant
  if (call.need('leadsInfoRelationId') !== offerIdOf(lead, merchantId)) throw new Refusal(400, '线索已失效')
  if (orderOf(call, lead)) throw new Refusal(400, '您已购买该线索')
  if (offerStatus(call, lead) !== 1) throw new Refusal(400, '线索已被抢先跟进')
  const paid = pricesOf(call, lead).discountedPrice
  if (balanceOf(call) < paid) throw new Refusal(400, '账户余额不足')
  const storefront = storefronts.find(merchantId)
  if (storefront) storefront.balance -= paid
  const { id } = leadOrders.add({ leadId: lead.id, merchantId, status: 10, time: now(), paid })
  return { placeOrder: { orderId: id } }
})
