import { useEffect } from 'react'
import { eventEmitter } from '@/services/events'

/** When the inspections are left, the notice's details and the lists load anew: its status may have changed. */
export function useClosingSignals(page: 'enter' | 'exit') {
  useEffect(
    () => () => {
      eventEmitter.emit('ENTER_NOTICE_DETAIL_REFRESH')
      eventEmitter.emit('refresh:list:order', { page })
    },
    [page],
  )
}
