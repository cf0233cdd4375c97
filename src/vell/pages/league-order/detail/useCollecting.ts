import { useIsOpen } from '@/components/business/screen/useIsOpen'
import { useSubmit } from '@/kit/hooks/useSubmit'
import { Apis } from '@/services/apis'
import type { Amount, LeaseOrder } from '@/services/apis/types'
import { listOf } from '@/services/listOf'
import { openCollecting } from '../pay/collecting'

/** An enterprise transfers what it likes; a person gets the whole sum to pay. */
const sumOf = ({ basic, payInfoVo }: LeaseOrder) =>
  basic?.partyBNature === 'ENTERPRISE' ? null : payInfoVo?.prePayVo?.prePayTotalAmount || null

/** Collects money for an order: with what the customer has paid before, else by the code that he scans. */
export function useCollecting(order: LeaseOrder, refresh: () => unknown) {
  const isOpen = useIsOpen()
  const orderId = order.id
  const { submit } = useSubmit(
    async (amount?: Amount | null) => {
      // A colleague may have collected it since the order was loaded.
      const [funds, newest] = await Promise.all([
        Apis.leagueOrder.availablePaymentList({ orderId }),
        amount ? undefined : Apis.leagueOrder.detail({ orderId }),
      ])
      if (newest && !listOf(newest.buttons).includes('BUTTON_ORDER_COLLECTION_CODE')) {
        void refresh()
        throw new Error('订单已变化，请核对后再收款')
      }
      return { orderId, amount: amount || sumOf(newest ?? order), funds }
    },
    {
      events: ['refresh:prepay-amount-list'],
      onDone(collection) {
        if (isOpen.current) void openCollecting(collection)
      },
    },
  )
  return submit
}
