import { useEffect, useRef } from 'react'

/** Debounce: of several runs in a row only the last one happens, `ms` after it was asked for. */
export function useDebounce(ms: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])
  return (run: () => void) => {
    clearTimeout(timer.current)
    timer.current = setTimeout(run, ms)
  }
}
