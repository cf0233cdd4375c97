import { useRef } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'
import type { ScreenNavigation } from '@/services/routes'

/** Hands a picking screen's answer to the fields that wait for it, and leaves. */
export function useAnswer(navigation: ScreenNavigation) {
  const hasAnswered = useRef(false)
  return (event: EventName, payload: unknown) => {
    // A second press, while the screen is sliding away, would also close the one below.
    if (hasAnswered.current) return
    hasAnswered.current = true
    eventEmitter.emit(event, payload)
    navigation.goBack()
  }
}
