import { useRef } from 'react'

/** Wraps a press handler so that presses within `throttleTime` ms of the last accepted one do nothing. */
export function usePressGuard<Args extends unknown[]>(
  onPress: ((...args: Args) => unknown) | undefined | null,
  throttleTime: number,
) {
  const last = useRef(-Infinity)
  return (...args: Args) => {
    const now = performance.now()
    if (now - last.current < throttleTime) return
    last.current = now
    onPress?.(...args)
  }
}
