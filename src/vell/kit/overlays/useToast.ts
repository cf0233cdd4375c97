import { useEffect, useState } from 'react'
import { AccessibilityInfo } from 'react-native'
import { isIOS } from '@/phone/platform'
import { useEvent } from '@/kit/hooks/useEvent'
import { overlayEvents } from '@/services/overlays'
import type { ToastEvent } from '@/services/overlays'

/** The toast to show now: the newest one, until its time is up. */
export function useToast() {
  const [toast, setToast] = useState<ToastEvent>()

  useEvent(overlayEvents.toast, (event) => {
    setToast({ ...event })
    if (isIOS) AccessibilityInfo.announceForAccessibility(event.text) // it knows no live regions
  })
  useEffect(() => {
    if (!toast) return
    const timer = setTimeout(
      // A newer one may have come that isn't drawn yet.
      () => setToast((shown) => (shown === toast ? undefined : shown)),
      toast.duration ?? Math.max(2000, toast.text.length * 150),
    )
    return () => clearTimeout(timer)
  }, [toast])

  return toast
}
