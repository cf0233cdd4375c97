import { useIsOpen } from '@/components/business/screen/useIsOpen'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Amount, LeaseOrder } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { codePage, hasFunds } from '../pay/collecting'

/** An enterprise transfers what it likes; a person gets the whole sum to pay. */
const sumOf = ({ basic, payInfoVo }: LeaseOrder) =>
  basic?.partyBNature === 'ENTERPRISE' ? null : payInfoVo?.prePayVo?.prePayTotalAmount || null

/** Collects money for an order: with what the customer has paid before, else by the code that he scans. */
export function useCollecting(order: LeaseOrder) {
  const isOpen = useIsOpen()
  const orderId = order.id
  const { submit } = useSubmit(
    async (amount: Amount | null) => ({
      amount,
      funds: await Apis.leagueOrder.availablePaymentList({ orderId }),
    }),
    {
      events: ['refresh:prepay-amount-list'],
      onDone({ amount, funds }) {
        if (!isOpen.current) return
        if (hasFunds(funds)) {
          void navigate('/league-order/detail/funds-payment', { orderId, amount2Received: amount })
        } else void navigate('/webview', codePage(orderId, amount))
      },
    },
  )
  return (amount?: Amount | null) => submit(amount || sumOf(order))
}
