import { useEffect } from 'react'
import { eventEmitter } from '@/services/events'

/** Inspections move a notice on: whoever shows it, or lists it, loads anew once they are left. */
export function useClosingSignals(page: 'enter' | 'exit') {
  useEffect(
    () => () => {
      eventEmitter.emit('ENTER_NOTICE_DETAIL_REFRESH')
      eventEmitter.emit('refresh:list:order', { page })
    },
    [page],
  )
}
