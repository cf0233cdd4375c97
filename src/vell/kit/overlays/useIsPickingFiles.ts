import { useEffect, useState } from 'react'
import { useEvent } from '@/kit/hooks/useEvent'
import { overlayEvents } from '@/services/overlays'

/** Milliseconds that the form stays covered after the picking: by then its caller shows a loading overlay of his own. */
const handover = 50

/** Whether the user chooses files in the phone's album, or what he has chosen is still being read. */
export function useIsPickingFiles() {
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
