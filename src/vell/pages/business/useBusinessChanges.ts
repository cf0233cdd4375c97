import { useEffect, useRef } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'

type Signal = 'refresh:list' | 'refresh:detail'

/** Runs `reload` when an opportunity has changed, also by the web page where it is approved. */
export function useBusinessChanges(signal: Signal, reload: () => unknown, delay?: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const follow = () => {
    void reload()
    clearTimeout(timer.current)
    if (delay) timer.current = setTimeout(reload, delay)
  }
  useEvent(signal, follow)
  useEvent('H5_REFRESH_APPROVAL_LIST', follow)
}
