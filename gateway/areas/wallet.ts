import { Apis } from '@/services/apis'
import { cardFault, chargeOf, couponFault } from '../business/shop/leadPrices'
import { placeOrder, waysToPay } from '../business/money/payments'
import {
  buyCard,
  cardInstance,
  cardPackage,
  cardStatus,
  couponEnd,
  couponInstance,
  couponStatus,
} from '../business/money/wallet'
import { on, type Call } from '../endpoints'
import { cardPacks, cards, type CardPack } from '../records/cards'
import { coupons } from '../records/coupons'
import { leadOrders, leads } from '../records/leads'
import { payments } from '../records/payments'
import { daysAgo } from '../time'

const { cardPack, coupon, pay } = Apis.merchant

const leadOf = (call: Call<'leadsInfoId'>) => call.record(leads, 'leadsInfoId', '线索不存在')

on(coupon.page, (call) => {
  const status = call.text('redeemStatus')
  const found = call
    .list(coupons)
    // What is over shows for thirty days.
    .filter((held) => couponStatus(held) === status && couponEnd(held) > daysAgo(30))
  return call.page(found.map(couponInstance))
})

on(coupon.list, (call) => {
  const lead = leadOf(call)
  const wantsUsable = call.text('isAvailable') === 'true'
  return call
    .list(coupons)
    .filter((held) => couponStatus(held) === 'PENDING' && !couponFault(held, lead) === wantsUsable)
    .map((held) => ({ ...couponInstance(held), unavailableReason: couponFault(held, lead) }))
})

on(coupon.count, (call) => {
  const lead = leadOf(call)
  const held = call.list(coupons).filter((one) => couponStatus(one) === 'PENDING')
  const usable = held.filter((one) => !couponFault(one, lead))
  return { availableCouponCount: usable.length, unavailableCouponCount: held.length - usable.length }
})

on(cardPack.leadsAvailableList, (call) => {
  const lead = leadOf(call)
  const held = call.list(cards).filter((card) => cardStatus(card) < 3)
  const usable = held.filter((card) => !cardFault(card, lead))
  const unusable = held.filter((card) => cardFault(card, lead))
  return {
    availableCount: usable.length,
    availableCardInstanceDiscountPrices: usable.map((card) => ({
      ...cardInstance(card),
      discountAmount: chargeOf(lead, { card }).cardDiscount,
    })),
    unAvailableCount: unusable.length,
    unAvailableCardInstanceDiscountPrices: unusable.map((card) => ({
      ...cardInstance(card),
      invalidReasons: cardFault(card, lead),
    })),
  }
})

on(cardPack.cardList, (call) => {
  const wanted = call.texts('instanceStatusSet')
  const found = call.list(cards).filter((card) => wanted.includes(String(cardStatus(card))))
  return call.page(found.map(cardInstance))
})

on(cardPack.instanceDetail, (call) => cardInstance(call.record(cards, 'id', '卡不存在')))

/** A lead that was given back returns what the card had taken off its price. */
on(cardPack.instanceRecord, (call) => {
  const wanted = call.texts('cardInstanceIds')
  const uses = call.list(leadOrders).filter(({ cardId }) => cardId && wanted.includes(cardId))
  const rows = uses.flatMap(({ time, refundedAt, cardDiscount: discountAmount }) => [
    { useType: 'DEDUCT', useTime: time, discountAmount },
    ...(refundedAt ? [{ useType: 'REFUND', useTime: refundedAt, discountAmount }] : []),
  ])
  return call.page(rows.sort((one, other) => other.useTime.localeCompare(one.useTime)))
})

const sellingPrice = ({ price, discount }: CardPack) => price - discount

on(cardPack.buyableList, (call) => call.list(cardPacks).map(cardPackage))

on(cardPack.buyableDetail, (call) => cardPackage(call.record(cardPacks, 'id', '卡包不存在')))

on(cardPack.paymentConfirm, (call) => {
  const pack = call.record(cardPacks, 'cardPackageId', '卡包不存在')
  return { cardPackage: cardPackage(pack), paymentConfirm: waysToPay(call, sellingPrice(pack)) }
})

on(cardPack.purchase, (call) => {
  const pack = call.record(cardPacks, 'cardPackageId', '卡包不存在')
  return placeOrder(
    call,
    sellingPrice(pack),
    (fromWechat) => void buyCard(call.merchant.id, pack, fromWechat),
  )
})

on(pay.cancel, (call) => {
  const payment = call.record(payments, 'orderId', '订单不存在')
  if (payment.state === 'waiting') payments.update(payment, { state: 'closed' })
  return true
})
