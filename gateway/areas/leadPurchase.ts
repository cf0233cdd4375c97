import { Apis } from '@/services/apis'
import { on } from '../endpoints'
import { offerIdOf, offerStatus, orderOf } from '../leadRecord'
import { Refusal } from '../refusal'
import { leadOrders, leads } from '../seed/leads'
import { now } from '../time'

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
  if (offerStatus(call, lead) !== 1) throw new Refusal(400, '线索已被抢先跟进')
  if (orderOf(call, lead)) throw new Refusal(400, '您已购买该线索')
  const paid = lead.price - lead.discount
  const { id } = leadOrders.add({ leadId: lead.id, merchantId, status: 10, time: now(), paid })
  return { placeOrder: { orderId: id } }
})
