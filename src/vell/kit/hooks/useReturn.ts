import { useEffect, useEffectEvent } from 'react'
import { onActive } from '@/phone/appState'

/** Runs the newest `callback` each time the user comes back to the app, as from the phone's settings. */
export function useReturn(callback: () => void) {
  const onReturn = useEffectEvent(callback)
  useEffect(() => onActive(() => onReturn()), [])
}
