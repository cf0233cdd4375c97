import { useEffect, useEffectEvent } from 'react'

/** For everything that failed to load: the function that loads it again. */
const missing = new Set<() => void>()

/**
 * The press of a button that loads one thing again. On a weak network several loads fail together, so the button
 * starts all of them.
 */
export const askingAgain = (retry: () => unknown) => () => {
  void retry()
  for (const ask of missing) ask()
}

/** While `isMissing` is true, `ask` runs when the user presses any such button. */
export function useAskedAgain(isMissing: boolean, ask: () => void) {
  const onAsked = useEffectEvent(ask)
  useEffect(() => {
    if (!isMissing) return
    const own = () => onAsked()
    missing.add(own)
    return () => void missing.delete(own)
  }, [isMissing])
}
