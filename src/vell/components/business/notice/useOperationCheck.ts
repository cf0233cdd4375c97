import { useSingleFlight } from '@/kit/hooks/useSingleFlight'
import { Modal } from '@/kit/overlays/Modal'
import { Apis } from '@/services/apis'
import type { HeldId } from '@/services/apis/types'
import { eventEmitter } from '@/services/events'
import type { ScreenNavigation } from '@/services/routes'
import { underLoading } from '@/services/underLoading'

type Operation = 'CANCEL' | 'MODIFY_TIME' | 'MODIFY_DEVICE'

/** Asks the server whether a notice may still be changed: either it says why not, or the change's screen opens. */
export function useOperationCheck(noticeTicketId: HeldId, navigation: ScreenNavigation) {
  const guarded = useSingleFlight()
  return (operateType: Operation, open: () => void) =>
    guarded(async () => {
      const reply = await underLoading(() =>
        Apis.performance.enter.operatePreCheck({ noticeTicketId, operateType }),
      )
      if (!navigation.isFocused()) return // the user has gone on elsewhere
      if (reply?.operable || !reply?.noOperableMsg) return open()
      // A colleague must have moved the notice on: open details load it anew.
      eventEmitter.emit('ENTER_NOTICE_DETAIL_REFRESH')
      void Modal.alert({ title: '请注意', text: reply.noOperableMsg, confirmText: '我知道了' })
    })
}
