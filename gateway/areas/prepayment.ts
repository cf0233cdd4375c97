import { Apis } from '@/services/apis'
import type { AvailablePayment } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { allowPayment, estimateOf, paidUntil } from '../business/reckoning'
import { yuan } from '../business/rent'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { funds, isFree } from '../seed/funds'
import { orders } from '../seed/orders'

const orderOf = (call: Call) => call.record(orders, 'orderId', '订单不存在')

on(Apis.projectBilling.calcPrepayAmount, (call) => ({
  estimatePayAmount: yuan(estimateOf(orderOf(call), call.need('estimateRentEndTime'))),
}))

on(Apis.projectBilling.prepayRunOutTips, (call) => {
  const until = paidUntil(orderOf(call))
  return until ? { prepaymentRunOutTips: `预付款可用至${until}` } : {}
})

on(Apis.leagueOrder.payUseFunds, (call) => {
  const order = orderOf(call)
  allowPayment(order)
  const free = call.list(funds).filter((fund) => fund.customerId === order.customerId && isFree(fund))
  const chosen = listOf(call.data.orderPaymentList as AvailablePayment[])
  const used = chosen.map(({ billPayFlowId, payAmount }) => {
    const fund = free.find(({ id }) => isSameId(id, billPayFlowId))
    if (!fund) throw new Refusal(400, '该笔资金已被使用，请重新选择')
    if (money.compare(fund.amount, payAmount)) throw new Refusal(400, '该笔资金有变化，请重新选择')
    return fund
  })
  if (!used.length) throw new Refusal(400, '请选择可用资金')
  for (const fund of used) funds.update(fund, { orderId: order.id })
  return null
})
