import { Apis } from '@/services/apis'
import type { AvailablePayment } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { freeMoney, moveMoney } from '../business/money/freeMoney'
import { allowPayment, estimateOf, paidUntil, standingOf } from '../business/money/reckoning'
import { cents, yuan } from '../business/money/rent'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { cameToNothing } from '../records/funds'
import { orders, type Order } from '../records/orders'

const orderOf = (call: Call<'orderId'>) => call.record(orders, 'orderId', '订单不存在')

/** What is still to be paid, from what is left of the payments ahead or anew. */
on(Apis.projectBilling.calcPrepayAmount, (call) => {
  const order = orderOf(call)
  const estimate = estimateOf(order, call.need('estimateRentEndTime'))
  return { estimatePayAmount: yuan(estimate - standingOf(order).used) }
})

on(Apis.projectBilling.prepayRunOutTips, (call) => {
  const until = paidUntil(orderOf(call))
  return until ? { prepaymentRunOutTips: `预付款可用至${until}` } : {}
})

/** What the customer's payments hold for an order: no more than it needs, but all where it came to nothing. */
function availableFor(order: Order) {
  const most = cameToNothing(order) ? Infinity : standingOf(order).toCome
  const found = most ? freeMoney(order.merchantId, order.customerId) : []
  return found.map(({ fund, amount }) => ({ fund, amount: Math.min(amount, most) }))
}

on(Apis.leagueOrder.availablePaymentList, (call) => {
  const order = orderOf(call)
  return {
    estimatedOrderAmount: yuan(estimateOf(order)),
    orderAvailablePaymentList: availableFor(order).map(({ fund: { id, time, way }, amount }) => ({
      billPayFlowId: id,
      payAmount: amount / 100,
      payDate: time.slice(0, 10),
      payWayDesc: way,
    })),
  }
})

on(Apis.leagueOrder.payUseFunds, (call) => {
  const order = orderOf(call)
  const chosen = listOf(call.data.orderPaymentList as AvailablePayment[])
  allowPayment(order, money.add(...chosen.map(({ payAmount }) => payAmount)))
  const available = availableFor(order)
  const used = chosen.map(({ billPayFlowId, payAmount }) => {
    const part = available.find(({ fund }) => isSameId(fund.id, billPayFlowId))
    if (!part) throw new Refusal(400, '该笔资金已被使用，请重新选择')
    if (part.amount !== cents(payAmount)) throw new Refusal(400, '该笔资金有变化，请重新选择')
    return part
  })
  if (!used.length) throw new Refusal(400, '请选择可用资金')
  for (const { fund, amount } of used) moveMoney(fund, amount, { orderId: order.id })
  return null
})
