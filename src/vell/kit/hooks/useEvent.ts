import { useEffectEvent, useLayoutEffect } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName, PayloadOf } from '@/services/events'

/** Hears an app event while the component is there; the listener always sees the newest values. */
export function useEvent<Name extends EventName>(name: Name, listener: (payload: PayloadOf<Name>) => void) {
  const onEvent = useEffectEvent(listener)
  useLayoutEffect(() => eventEmitter.addListener(name, (payload) => onEvent(payload)).remove, [name])
}
