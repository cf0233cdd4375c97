import { useIsOpen } from '@/kit/hooks/useIsOpen'

/** Yields a check that stops an action of several steps, without a word, once its form is no longer there. */
export function useOpenCheck() {
  const isOpen = useIsOpen()
  return () => {
    if (!isOpen.current) throw new Error()
  }
}
