import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { overlayEvents } from '@/services/overlays'

/** Milliseconds after which the loading overlay of whoever has asked for the files stands over the form. */
const handover = 50

/** Whether the user chooses files in the phone's album, or what he has chosen is still being read. */
export function usePicking() {
  const [isPicking, setIsPicking] = useState(false)
  const [isCovered, setIsCovered] = useState(false)
  if (isPicking && !isCovered) setIsCovered(true)
  useEvent(overlayEvents.picking, setIsPicking)
  useEffect(() => {
    if (isPicking) return
    const timer = setTimeout(setIsCovered, handover, false)
    return () => clearTimeout(timer)
  }, [isPicking])
  return isCovered
}
