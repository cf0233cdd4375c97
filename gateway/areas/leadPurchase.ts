import { Apis } from '@/services/apis'
import { money } from '@/services/money'
import {
  bestFor,
  chargeOf,
  deductionsOf,
  packFor,
  pricesOf,
  recommendedFor,
} from '../business/shop/leadPrices'
import { offerIdOf, offerStatus, orderOf } from '../business/shop/leadRecord'
import { placeOrder, waysToPay } from '../business/money/payments'
import { buyCard, cardInstance, cardPackage, couponInstance } from '../business/money/wallet'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { leadOrders, leads, type Lead } from '../records/leads'
import { now } from '../time'

function checkOffer(call: Call, lead: Lead) {
  if (orderOf(call, lead)) throw new Refusal(400, '您已购买该线索')
  if (offerStatus(call, lead) !== 1) throw new Refusal(400, '线索已被抢先跟进')
}

on(Apis.merchant.lead.paymentConfirm, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  checkOffer(call, lead)
  const best = bestFor(call, lead)
  const chosen = call.data.recommend === true ? recommendedFor(call, lead) : deductionsOf(call, lead)
  const { total, cardDiscount, couponDiscount } = chargeOf(lead, chosen)
  const pack = packFor(call, lead)
  const { standardPrice, discountedPrice } = pricesOf(call, lead)
  return {
    standardPrice,
    discountedPrice,
    amountOfDiscount: standardPrice - discountedPrice,
    cardInstance: chosen.card && { ...cardInstance(chosen.card), discountAmount: cardDiscount },
    optimalCardInstance: best.card && {
      ...cardInstance(best.card),
      discountAmount: chargeOf(lead, { card: best.card }).cardDiscount,
    },
    cardPackage: pack && {
      ...cardPackage(pack),
      useCardPackageDiscountAmount: chargeOf(lead, { pack }).cardDiscount,
      userCardPackageLeadsInfoPrice: chargeOf(lead, { pack }).leadPrice,
    },
    couponDiscountInfo: {
      couponInstances: chosen.coupon && [
        { ...couponInstance(chosen.coupon), discountAmount: couponDiscount },
      ],
    },
    optimalCouponDiscountInfo: { optimalCouponInstances: best.coupon && [couponInstance(best.coupon)] },
    paymentConfirm: waysToPay(call, total),
  }
})

on(Apis.merchant.lead.purchase, (call) => {
  const lead = call.record(leads, 'leadsInfoId', '线索不存在')
  const { id: merchantId } = call.merchant
  if (call.need('leadsInfoRelationId') !== offerIdOf(lead, merchantId)) throw new Refusal(400, '线索已失效')
  checkOffer(call, lead)
  const { total, leadPrice, cardDiscount, couponDiscount } = chargeOf(lead, deductionsOf(call, lead))
  return placeOrder(call, total, (fromWechat) => {
    // While WeChat was open, the lead may have been sold, and the card or coupon have expired.
    checkOffer(call, lead)
    const { pack, coupon, ...held } = deductionsOf(call, lead)
    // A card that is bought along with it is paid with what WeChat took beyond the lead's price.
    const forLead = Math.min(fromWechat, leadPrice)
    const card = pack ? buyCard(merchantId, pack, Number(money.subtract(fromWechat, forLead))) : held.card
    leadOrders.add({
      leadId: lead.id,
      merchantId,
      status: 10,
      time: now(),
      paid: leadPrice,
      fromWechat: forLead,
      cardId: card?.id,
      cardDiscount,
      couponId: coupon?.id,
      couponDiscount,
    })
  })
})
