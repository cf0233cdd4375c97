import { useEffect, useRef, useState } from 'react'
import { isRecent } from '@/services/instant'

const pause = 500

/** Which panel is open. One opens at once, the next one half a second later at the soonest; the last tap counts. */
export function useOpening() {
  const [open, setOpen] = useState<number>()
  const opened = useRef(-Infinity)
  const timer = useRef<ReturnType<typeof setTimeout>>(undefined)
  useEffect(() => () => clearTimeout(timer.current), [])

  const show = (panel: number) => {
    opened.current = Date.now()
    setOpen(panel)
  }
  const press = (panel: number) => {
    clearTimeout(timer.current)
    if (!isRecent(opened.current, pause)) show(panel)
    else timer.current = setTimeout(show, opened.current + pause - Date.now(), panel)
  }
  return {
    open,
    press,
    /** Closes these panels; another one that was opened meanwhile stays. */
    close: (...panels: number[]) =>
      setOpen((now) => (now === undefined || panels.includes(now) ? undefined : now)),
  }
}
