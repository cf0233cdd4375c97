import { useEffect, useEffectEvent } from 'react'

/** How to ask again for each thing that did not come. */
const missing = new Set<() => void>()

/** What is lost on a weak network is seldom lost alone: who asks again for one thing is given the others too. */
export const askAgain = () => missing.forEach((ask) => ask())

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
