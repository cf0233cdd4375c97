import { useEffect, useEffectEvent, useRef } from 'react'
import { useIsFocused, useIsStillFocused } from '@/kit/hooks/useFocus'
import { useRequest } from '@/kit/hooks/useRequest'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { Amount, CollectionTask, HeldId } from '@/services/apis/types'
import { navigate } from '@/services/context'
import { prepayReminder } from './prepayReminder'

/**
 * Reminds once, as soon as the order is in sight, of money that runs out or is due. `blocksEntry` asks anew whether
 * the money has run out, since the customer may have paid, and says so if it has.
 */
export function usePrepayReminder(orderId: HeldId, collect: (amount?: Amount | null) => unknown) {
  const { checkCollectionTask } = Apis.projectBilling
  const query = { relateId: orderId, relateType: 1 }
  const { data: task } = useRequest(checkCollectionTask, { query, isQuiet: true })
  const newest = useRef<CollectionTask | null>(undefined)
  const isFocused = useIsFocused()
  const isStillFocused = useIsStillFocused()

  const remind = (owed: CollectionTask) => {
    const reminder = prepayReminder(owed)
    if (!reminder) return
    const { type, ...dialog } = reminder
    void Modal.confirm({
      ...dialog,
      onConfirm: () =>
        type === 1
          ? void navigate('/league-order/detail/calc-prepay-amount', { orderId })
          : void collect(owed.balancePayment),
    })
  }

  const tell = useEffectEvent((owed: CollectionTask) => {
    if (newest.current !== undefined) return
    newest.current = owed
    remind(owed)
  })
  useEffect(() => {
    if (task && isFocused) tell(task)
  }, [task, isFocused])

  return {
    async blocksEntry() {
      if (newest.current?.debtCollectionType !== 1) return false
      newest.current = await checkCollectionTask(query).catch(() => newest.current)
      if (newest.current?.debtCollectionType !== 1) return false
      if (isStillFocused()) remind(newest.current)
      return true
    },
  }
}
