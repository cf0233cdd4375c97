import dayjs from 'dayjs'
import type { RefundCheck } from '@/services/apis/types'
import { money } from '@/services/money'
import { leadOrders, leadRefunds, type LeadCall, type LeadOrder, type LeadRefund } from '../../records/leads'
import { storefronts } from '../../records/storefronts'
import { now } from '../../time'
import { FIRST_CALL } from './leadRecord'

/** By when the customer must have been called a second time: at night that may wait until nine in the morning. */
function secondPeriodEnd(bought: dayjs.Dayjs) {
  const nine = bought.startOf('day').hour(9)
  if (bought.hour() < 8) return nine
  return bought.hour() < 21 ? bought.add(2 * FIRST_CALL, 'minute') : nine.add(1, 'day')
}

/** A merchant gets his money back when the customer didn't answer two series of calls, or wants something else. */
export function refundCheck(order: LeadOrder, calls: LeadCall[], moment = now()): RefundCheck {
  const bought = dayjs(order.time)
  const [secondStart, secondEnd] = [bought.add(FIRST_CALL, 'minute'), secondPeriodEnd(bought)]
  const own = calls.filter(({ isOutgoing }) => isOutgoing)
  if (calls.some(({ duration }) => duration)) return { refundEnable: true }
  const wasCalled = (from: dayjs.Dayjs, to: dayjs.Dayjs) =>
    own.some(({ time }) => !dayjs(time).isBefore(from) && !dayjs(time).isAfter(to))
  if (wasCalled(secondStart, secondEnd)) return { refundEnable: true }
  const period = `{${secondStart.format('HH:mm')}至${secondEnd.format('HH:mm')}}`
  const isLate = secondEnd.isBefore(moment)
  if (!own.length && !isLate) {
    return {
      refundEnable: false,
      scene: 'MERCHANT_NOT_CALLED',
      title: '您还没有联系客户',
      content: '请先拨打客户电话，{多次未接听}后可申请退款',
    }
  }
  return {
    refundEnable: false,
    scene: 'SECOND_PERIOD_NOT_CALLED_IN_FIRST',
    title: '请再次联系客户',
    content: isLate
      ? `您没有在${period}再次拨打，现在需{与客户通话}后才可申请退款`
      : `请在${period}再次拨打，客户仍未接听可申请退款`,
  }
}

/** How a lead was paid, and how the money goes back. */
export const waysOf = ({ paid, fromWechat = 0 }: LeadOrder) => ({
  微信支付: fromWechat,
  账户余额: paid - fromWechat,
})

/** The platform's answer to an application. */
export function settleRefund(refund: LeadRefund, isGranted: boolean) {
  if (refund.status !== 0) return
  leadRefunds.update(refund, { status: isGranted ? 10 : 20 })
  if (!isGranted) return
  const order = leadOrders.get(refund.orderId)
  leadOrders.update(order, { status: 20, refundedAt: now() })
  const storefront = storefronts.find(order.merchantId)
  if (!storefront) return
  const balance = money.add(storefront.balance, waysOf(order).账户余额)
  storefronts.update(storefront, { balance: Number(balance) })
}
