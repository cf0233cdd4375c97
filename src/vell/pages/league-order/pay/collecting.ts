import type { Amount, HeldId, OrderFunds } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

/** The platform's page with the code by which the customer pays. */
export const codePage = (orderId: HeldId, amount2Received: Amount | null | undefined) => ({
  uri: `/pay-code/order/${orderId}`,
  amount2Received,
})

/** The customer has paid money that can serve this order. */
export const hasFunds = (funds: OrderFunds | null | undefined) =>
  listOf(funds?.orderAvailablePaymentList).length > 0

/** What is still to be collected when so much has been paid ahead already. */
export function suggestionOf(estimate: Amount | null | undefined, balance: Amount | null | undefined) {
  const rest = money.subtract(estimate, balance)
  return money.print(money.compare(rest, 0) > 0 ? rest : 0)
}
