import { useLayoutEffect, useState } from 'react'
import { eventEmitter } from '@/services/events'
import { overlayEvents } from '@/services/overlays'
import type { LoadingEvent, LoadingHoldEvent } from '@/services/overlays'

type Timer = ReturnType<typeof setTimeout>

const defaultText = '加载中...'

/** The line of the loading overlay while a screen or a running call holds it, else nothing. */
export function useLoadingText() {
  const screenText = useScreenHold()
  const callText = useCallHolds()
  return screenText ?? callText
}

/** The last command wins, also over one that still waits. */
function useScreenHold() {
  const [text, setText] = useState<string>()
  useLayoutEffect(() => {
    let pending: Timer | undefined
    const subscription = eventEmitter.addListener<LoadingEvent>(overlayEvents.loading, (event) => {
      clearTimeout(pending)
      const next = event.visible ? (event.text ?? defaultText) : undefined
      pending = setTimeout(() => setText(next), event.delay ?? 0)
    })
    return () => {
      clearTimeout(pending)
      subscription.remove()
    }
  }, [])
  return text
}

function useCallHolds() {
  const [text, setText] = useState<string>()
  useLayoutEffect(() => {
    const shown = new Map<object, string>()
    const timers = new Map<object, Timer>()
    const draw = () => setText([...shown.values()].at(-1))
    const subscription = eventEmitter.addListener<LoadingHoldEvent>(overlayEvents.loadingHold, (event) => {
      const { holder, isHeld, delay = 0 } = event
      clearTimeout(timers.get(holder))
      const change = () => {
        timers.delete(holder)
        if (isHeld) shown.set(holder, event.text ?? defaultText)
        else shown.delete(holder)
        draw()
      }
      // The next call of a row joins the overlay that is still up, so that it doesn't flicker.
      if (isHeld && shown.size > 0) change()
      else timers.set(holder, setTimeout(change, delay))
    })
    return () => {
      timers.forEach((timer) => clearTimeout(timer))
      subscription.remove()
    }
  }, [])
  return text
}
