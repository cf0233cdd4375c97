import dayjs from 'dayjs'
import { Apis } from '@/services/apis'
import type { AvailablePayment } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'
import { allowPayment, paidUntil } from '../business/collecting'
import { on, type Call } from '../endpoints'
import { Refusal } from '../refusal'
import { freightOf, funds, isFree, owedFor, paidFor } from '../seed/funds'
import { orders, type Order } from '../seed/orders'

const orderOf = (call: Call) => call.record(orders, 'orderId', '订单不存在')

/** What is to be paid when the machines stay until a certain day; months count by their days. */
function costUntil(order: Order, day: string) {
  const days = Math.max(dayjs(day).diff(order.entryDate.slice(0, 10), 'day') + 1, 0)
  const rents = order.lines.map(({ num, taxDayPrice, taxMonthPrice }) =>
    days < 30 ? num * Math.min(days * taxDayPrice, taxMonthPrice) : (num * days * taxMonthPrice) / 30,
  )
  return money.add(freightOf(order), ...rents)
}

on(Apis.projectBilling.calcPrepayAmount, (call) => ({
  estimatePayAmount: money.print(costUntil(orderOf(call), call.need('estimateRentEndTime'))),
}))

on(Apis.projectBilling.prepayRunOutTips, (call) => {
  const order = orderOf(call)
  if (!paidFor(order) || !owedFor(order)) return {}
  return { prepaymentRunOutTips: `预付款可用至${paidUntil(order)}` }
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
