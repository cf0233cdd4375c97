import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import type { EventName, PayloadOf } from '@/services/events'

/** Who has opened a screen for an answer under which name, the latest last. */
const asked: { event: EventName; asker: object }[] = []

const forget = (asker: object, event?: EventName) => {
  const kept = asked.filter((entry) => entry.asker !== asker || (event && entry.event !== event))
  asked.splice(0, asked.length, ...kept)
}

/**
 * Hears what a screen answers that this one opens. Others that lie open may wait for an answer under the same name: it
 * is for who has asked last. Call what comes back when opening the screen.
 */
export function useAsking<Name extends EventName>(event: Name, listener: (answer: PayloadOf<Name>) => void) {
  const [asker] = useState(() => ({}))
  useEffect(() => () => forget(asker), [asker])
  // Whoever sees the field again has answered, or gone back.
  useFocus(() => forget(asker))
  useEvent(event, (answer) => {
    if (asked.findLast((entry) => entry.event === event)?.asker === asker) listener(answer)
  })
  return () => {
    forget(asker, event)
    asked.push({ event, asker })
  }
}
