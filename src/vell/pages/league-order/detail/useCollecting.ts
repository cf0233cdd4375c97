import { useIsStillFocused } from '@/kit/hooks/useFocus'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Amount, LeaseOrder } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import { openCollecting } from '../pay/collecting'

/** The sum that the code asks for: a person pays the whole amount, an enterprise chooses its own. */
const sumOf = ({ basic, payInfoVo }: LeaseOrder) =>
  basic?.partyBNature === 'ENTERPRISE' ? null : payInfoVo?.prePayVo?.prePayTotalAmount || null

/** Collects money for an order: with what the customer has paid before, else by the code that he scans. */
export function useCollecting(order: LeaseOrder) {
  const isStillFocused = useIsStillFocused()
  const orderId = order.id
  const { submit } = useSubmit(
    async (amount?: Amount | null) => ({
      orderId,
      amount: amount || sumOf(order),
      funds: await Apis.leagueOrder.availablePaymentList({ orderId }),
    }),
    {
      onDone(collection) {
        eventEmitter.emit('refresh:prepay-amount-list')
        if (isStillFocused()) void openCollecting(collection)
      },
    },
  )
  return submit
}
