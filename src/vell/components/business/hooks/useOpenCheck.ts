import { useIsMounted } from '@/kit/hooks/useIsMounted'

/** Yields a check that stops an action of several steps, without a word, once its form is no longer there. */
export function useOpenCheck() {
  const isMounted = useIsMounted()
  return () => {
    if (!isMounted()) throw new Error()
  }
}
