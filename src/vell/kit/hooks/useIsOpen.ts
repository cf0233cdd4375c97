import { useEffect, useRef } from 'react'

/** `current` is true while the screen or part is there: a stale answer, which comes later, must not act any more. */
export function useIsOpen() {
  const isOpen = useRef(false)
  useEffect(() => {
    isOpen.current = true
    return () => void (isOpen.current = false)
  }, [])
  return isOpen
}
