import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { useFocus } from '@/kit/hooks/useFocus'
import { countCovers } from '@/services/context'
import type { EventName, PayloadOf } from '@/services/events'

/** The screens that wait for an answer, the latest last. `covers`: how many screens links and messages had opened by then. */
const asked: { event: EventName; asker: object; covers: number }[] = []

const forget = (asker: object, event?: EventName) => {
  const kept = asked.filter((entry) => entry.asker !== asker || (event && entry.event !== event))
  asked.splice(0, asked.length, ...kept)
}

/**
 * Listens for the answer of a screen that this one opens. Several open screens may wait for the same event: only the
 * one that asked last gets the answer, and none does once a link or a message has opened a screen over it. Call the
 * returned function when opening the screen.
 */
export function useAsking<Name extends EventName>(event: Name, listener: (answer: PayloadOf<Name>) => void) {
  const [asker] = useState(() => ({}))
  useEffect(() => () => forget(asker), [asker])
  // Once the field is in sight again, the user has answered or gone back.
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
