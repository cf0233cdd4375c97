import { useRef } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName, PayloadOf } from '@/services/events'
import type { ScreenNavigation } from '@/services/routes'

/**
 * Emits a picking screen's answer, by one event or several, and closes the screen. Where another picking screen has
 * opened it, `screens` says how many to close.
 */
export function useAnswer(navigation: ScreenNavigation, screens = 1) {
  const hasAnswered = useRef(false)
  return <Name extends EventName>(event: Name, payload: PayloadOf<Name>, ...more: EventName[]) => {
    // A second press, while the screen is sliding away, would also close the one below.
    if (hasAnswered.current) return
    hasAnswered.current = true
    for (const name of [event, ...more]) eventEmitter.emit<EventName>(name, payload)
    if (screens > 1) navigation.pop(screens)
    else navigation.goBack()
  }
}
