import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { countCovers } from '@/services/context'
import type { EventName, PayloadOf } from '@/services/events'

/** Who has opened a screen for an answer under which name, the latest last, and over how many covering screens. */
const asked: { event: EventName; asker: object; covers: number }[] = []

const forget = (asker: object, event?: EventName) => {
  const kept = asked.filter((entry) => entry.asker !== asker || (event && entry.event !== event))
  asked.splice(0, asked.length, ...kept)
}

/**
 * Hears what a screen answers that this one opens. Others that lie open may wait for an answer under the same name: it
 * is for who has asked last, and for nobody beneath what a link or a message has opened since. Call what comes back
 * when opening the screen.
 */
export function useAsking<Name extends EventName>(event: Name, listener: (answer: PayloadOf<Name>) => void) {
  const [asker] = useState(() => ({}))
  useEffect(() => () => forget(asker), [asker])
  // Whoever sees the field again has answered, or gone back.
  useFocus(() => forget(asker))
  useEvent(event, (answer) => {
    const last = asked.findLast((entry) => entry.event === event)
    if (last?.asker === asker && last.covers === countCovers()) listener(answer)
  })
  return () => {
    forget(asker, event)
    asked.push({ event, asker, covers: countCovers() })
  }
}
