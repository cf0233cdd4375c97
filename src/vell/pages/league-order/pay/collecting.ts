import type { Amount, HeldId, OrderFunds } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { listOf } from '@/services/listOf'
import { money } from '@/services/money'

/** The platform's page with the code by which the customer pays. */
export const codePage = (orderId: HeldId, amount2Received: Amount | null | undefined) => ({
  uri: `/pay-code/order/${orderId}`,
  amount2Received,
})

type Collection = { orderId: HeldId; amount: Amount | null | undefined; funds: OrderFunds | null }

/** Leads to the money that the customer has paid and no order uses yet, else to the code by which he pays. */
export const openCollecting = ({ orderId, amount, funds }: Collection) =>
  listOf(funds?.orderAvailablePaymentList).length
    ? navigate('/league-order/detail/funds-payment', { orderId, amount2Received: amount })
    : navigate('/webview', codePage(orderId, amount))

/** What is still to be collected when so much has been paid ahead already. */
export function suggestionOf(estimate: Amount | null | undefined, balance: Amount | null | undefined) {
  const rest = money.subtract(estimate, balance)
  return money.print(money.compare(rest, 0) > 0 ? rest : 0)
}
