import { useEffectEvent, useLayoutEffect } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName, PayloadOf } from '@/services/events'

/** Hears an app event while the component is there; the listener sees the newest values, never stale ones. */
export function useEvent<Name extends EventName>(name: Name, listener: (payload: PayloadOf<Name>) => void) {
  const onEvent = useEffectEvent(listener)
  useLayoutEffect(() => eventEmitter.addListener(name, (payload) => onEvent(payload)).remove, [name])
}
