import { useEffect, useRef } from 'react'
import { useIsStillFocused } from './useFocus'

/** Yields a function that tells whether the screen or part is there: a stale answer, which comes later, must not act any more. */
export function useIsMounted() {
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])
  return () => isMounted.current
}

/** Yields a function that tells whether the user still looks at the part: otherwise its answers open nothing. */
export function useIsWatched() {
  const isMounted = useIsMounted()
  const isStillFocused = useIsStillFocused()
  return () => isMounted() && isStillFocused()
}
