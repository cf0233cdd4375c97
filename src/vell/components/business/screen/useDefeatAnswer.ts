import { useEvent } from '@/kit/hooks/useEvent'
import type { DefeatChoice } from './Defeat'

type Answer = { value?: DefeatChoice | null } | null | undefined

const taken = new WeakSet<object>()

/**
 * Hears the reason that "/defeat" brings back under `eventName`. A record may be open twice, as a card and as
 * a detail: one of them acts.
 */
export function useDefeatAnswer(eventName: string, act: (choice: DefeatChoice) => void) {
  useEvent<Answer>(eventName, (answer) => {
    if (!answer?.value || taken.has(answer)) return
    taken.add(answer)
    act(answer.value)
  })
}
