import { useEffect, useRef } from 'react'
import { useIsStillFocused } from './useFocus'

/** `current` is true while the screen or part is there: a stale answer, which comes later, must not act any more. */
export function useIsOpen() {
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])
  return isOpen
}

/** Yields a function that tells whether the user still looks at the part: otherwise its answers open nothing. */
export function useIsWatched() {
  const isOpen = useIsOpen()
  const isStillFocused = useIsStillFocused()
  return () => isOpen.current && isStillFocused()
}
