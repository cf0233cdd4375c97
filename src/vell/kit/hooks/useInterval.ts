import { useEffect, useEffectEvent } from 'react'

/** Calls the newest `callback` every `ms` milliseconds while the component is there; without `ms` it rests. */
export function useInterval(callback: () => void, ms?: number | null) {
  const tick = useEffectEvent(callback)
  useEffect(() => {
    if (ms == null) return
    const timer = setInterval(() => tick(), ms)
    return () => clearInterval(timer)
  }, [ms])
}
