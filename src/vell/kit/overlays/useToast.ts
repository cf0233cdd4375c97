import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'
import { isInFront, onAppState } from '@/phone/appState'
import { isBrowser } from '@/phone/platform'
import { useEvent } from '@/kit/hooks/useEvent'
import { overlayEvents } from '@/services/overlays'
import type { ToastEvent } from '@/services/overlays'
import { useLayers } from './layers'

/** The toast to show now: the newest one, until its time is up. One that waits comes after it. */
export function useToast() {
  const [[toast], setToasts] = useState<ToastEvent[]>([])

  useEvent(overlayEvents.toast, (event) => {
    setToasts(([shown, ...later]) => {
      if (shown && event.waits) return [shown, ...(shown.text === event.text ? later : [event])]
      return [{ ...event }, ...later.filter(({ text }) => text !== event.text)]
    })
  })
  // What waits is about the screen that the user has left.
  useEffect(
    () =>
      useLayers.subscribe(({ path }, before) => {
        if (path.at(-1)?.key !== before.path.at(-1)?.key) setToasts((toasts) => toasts.slice(0, 1))
      }),
    [],
  )
  useEffect(() => {
    if (!toast) return
    let timer: ReturnType<typeof setTimeout> | undefined
    // Its time runs only while the app is in front: who was called away reads or hears it when he is back.
    const count = (isInSight: boolean) => {
      clearTimeout(timer)
      if (!isInSight) return
      // iPhones have no live regions, and Android's keep silent about what is still invisible when its text comes.
      if (!isBrowser) AccessibilityInfo.announceForAccessibility(toast.text)
      timer = setTimeout(
        // A newer one may have come that isn't drawn yet.
        () => setToasts((toasts) => (toasts[0] === toast ? toasts.slice(1) : toasts)),
        toast.duration ?? Math.max(2000, toast.text.length * 150),
      )
    }
    count(isInFront())
    const stop = onAppState(count)
    return () => {
      stop()
      clearTimeout(timer)
    }
  }, [toast])

  return toast
}
