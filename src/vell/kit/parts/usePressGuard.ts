import { useRef } from 'react'

/** Throttles a press handler: presses within `throttleTime` ms of the last accepted one do nothing. */
export function usePressGuard(onPress: (() => unknown) | null | undefined, throttleTime: number) {
  const last = useRef(-Infinity)
  return (time = performance.now()) => {
    if (time - last.current < throttleTime) return
    last.current = time
    onPress?.()
  }
}
