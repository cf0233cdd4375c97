import { useRef } from 'react'
import { useSubmit } from '@/kit/hooks/useSubmit'
import type { ModalHandle } from '@/kit/overlays/ModalElement'
import { Apis } from '@/services/apis'
import type { HeldId, ReorganizeTicket, ReorganizeTicketItem } from '@/services/apis/types'
import { DispatchModal } from './DispatchModal'
import { taskOf } from './makeReadyPages'
import { ScanModal, type ScanHandle } from './ScanModal'

export type TicketActions = Pick<ReturnType<typeof useTicketActions>, 'dispatch' | 'begin'>

/** The actions on a screen's tickets. The screen renders `sheets` once, outside its list. */
export function useTicketActions(reload?: () => unknown) {
  const scan = useRef<ScanHandle>(null)
  const sheet = useRef<ModalHandle>(null)
  const ticketId = useRef<HeldId>(undefined)

  const { submit } = useSubmit(
    (processorUid: HeldId) =>
      Apis.reorganizedOrder.dispatch({ processorUid, reorganizeTicketId: ticketId.current }),
    {
      success: '派工完成',
      events: ['refresh:count:reorganized-order', 'refresh:list:reorganized-order'],
      renew: reload,
      onDone: () => sheet.current?.hide(),
    },
  )

  return {
    dispatch({ reorganizeTicketId }: ReorganizeTicket) {
      ticketId.current = reorganizeTicketId
      sheet.current?.show()
    },
    begin(ticket: ReorganizeTicket, item: ReorganizeTicketItem) {
      const { reorganizeTicketId } = ticket
      scan.current?.deviceSearch({ ...taskOf(ticket, item), reorganizeTicketId })
    },
    sheets: (
      <>
        <ScanModal ref={scan} />
        <DispatchModal ref={sheet} onConfirm={({ processorUid }) => void submit(processorUid)} />
      </>
    ),
  }
}
