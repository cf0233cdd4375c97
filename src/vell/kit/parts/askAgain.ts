import { useEffect, useEffectEvent } from 'react'

/** How to ask again for each thing that did not come. */
const missing = new Set<() => void>()

/**
 * What a button does that asks again for one thing. On a weak network that is seldom lost alone: the others are asked
 * for with it.
 */
export const askingAgain = (retry: () => unknown) => () => {
  void retry()
  for (const ask of missing) ask()
}

/** While something is missing, `ask` runs when the user asks again for anything. */
export function useAskedAgain(isMissing: boolean, ask: () => void) {
  const onAsked = useEffectEvent(ask)
  useEffect(() => {
    if (!isMissing) return
    const own = () => onAsked()
    missing.add(own)
    return () => void missing.delete(own)
  }, [isMissing])
}
