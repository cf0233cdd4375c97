import { Apis } from '@/services/apis'
import type { AvailablePayment, HeldId } from '@/services/apis/types'
import { isSameId } from '@/services/isSameId'
import { listOf } from '@/services/listOf'
import { isUnanswered } from '@/services/request/failure'

async function isUsed(orderId: HeldId, { billPayFlowId }: AvailablePayment) {
  const offered = (await Apis.leagueOrder.availablePaymentList({ orderId }))?.orderAvailablePaymentList
  return Boolean(offered) && !listOf(offered).some((fund) => isSameId(fund.billPayFlowId, billPayFlowId))
}

/**
 * Pays an order with money that the customer has paid before. A weak network may lose the answer but not the payment:
 * then the money is no longer offered, and must not be collected from him again.
 */
export async function payWithFund(orderId: HeldId, fund: AvailablePayment) {
  const { billPayFlowId, payAmount } = fund
  const payment = { orderId, orderPaymentList: [{ billPayFlowId, payAmount }] }
  await Apis.leagueOrder.payUseFunds(payment).catch(async (error: unknown) => {
    if (!isUnanswered(error) || !(await isUsed(orderId, fund).catch(() => false))) throw error
  })
}
