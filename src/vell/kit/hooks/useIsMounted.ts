import { useEffect, useRef } from 'react'

/**
 * Yields a function that tells whether the component is still there, be it on a covered screen: a form goes on sending while
 * the user reads a message, but not once he has closed it.
 */
export function useIsMounted() {
  const isMounted = useRef(false)
  useEffect(() => {
    isMounted.current = true
    return () => void (isMounted.current = false)
  }, [])
  return () => isMounted.current
}
