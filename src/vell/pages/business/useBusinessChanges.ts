import { useEffect, useRef } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'

type Signal = 'refresh:list' | 'refresh:detail'

/** Runs `reload`, at once or after `delay`, when an opportunity has changed, also by the web page where it is approved. */
export function useBusinessChanges(signal: Signal, reload: () => unknown, delay?: number) {
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const follow = () => {
    if (!delay) return void reload()
    clearTimeout(timer.current)
    timer.current = setTimeout(reload, delay)
  }
  useEvent(signal, follow)
  useEvent('H5_REFRESH_APPROVAL_LIST', follow)
}
