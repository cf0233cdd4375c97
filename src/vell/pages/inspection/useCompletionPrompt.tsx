import { useRef } from 'react'
import { EnterExitConfirm } from '@/components/business/notice/EnterExitConfirm'
import type {
  EnterExitConfirmHandle,
  EnterExitConfirmOptions,
} from '@/components/business/notice/EnterExitConfirm'
import { useFocus } from '@/kit/hooks/useFocus'
import { eventEmitter } from '@/services/events'
import { useWhenInSight } from './useWhenInSight'

const tellDelivery = () => eventEmitter.emit('refresh:delivery-detail')

type Options = {
  isDriver: boolean
  /** Asks the server whether all machines of the driver's order are inspected. */
  isComplete: () => Promise<boolean>
  notice: Pick<EnterExitConfirmOptions, 'noticeId' | 'noticeType' | 'transportWorkOrderId' | 'authorizer'>
}

/**
 * A driver who comes back from inspecting his last machine hands the confirmation to the customer there and then.
 * `noteLeaving` says that he goes to inspect one.
 */
export function useCompletionPrompt({ isDriver, isComplete, notice }: Options) {
  const dialog = useRef<EnterExitConfirmHandle>(null)
  const hasInspected = useRef(false)
  const ask = useWhenInSight(() =>
    dialog.current?.show({
      ...notice,
      scene: 'INSPECTION_COMPLETED',
      onShare: tellDelivery,
      onSend: tellDelivery,
    }),
  )

  useFocus(() => {
    if (!isDriver || !hasInspected.current) return
    hasInspected.current = false
    isComplete().then(
      (isDone) => isDone && ask(),
      () => undefined, // he can still send it from his order
    )
  })

  return {
    noteLeaving: () => void (hasInspected.current = isDriver),
    confirmation: <EnterExitConfirm ref={dialog} />,
  }
}
