import { useEvent } from '@/kit/hooks/useEvent'
import type { DefeatChoice, DefeatEvent } from '../screen/Defeat'

const taken = new WeakSet<object>()

/**
 * Hears the reason that "/defeat" brings back under `eventName`. A record may be open twice, as a card and as
 * a detail: one of them acts.
 */
export function useDefeatAnswer(eventName: DefeatEvent, act: (choice: DefeatChoice) => void) {
  useEvent(eventName, (answer) => {
    if (taken.has(answer)) return
    taken.add(answer)
    act(answer.value)
  })
}
