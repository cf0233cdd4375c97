import { useEffectEvent, useLayoutEffect } from 'react'
import { eventEmitter } from '@/services/events'
import type { EventName } from '@/services/events'

/** Hears an app event while the component is there; the listener always sees the newest values. */
export function useEvent<Payload = unknown>(name: EventName, listener: (payload: Payload) => void) {
  const onEvent = useEffectEvent(listener)
  useLayoutEffect(() => eventEmitter.addListener<Payload>(name, (payload) => onEvent(payload)).remove, [name])
}
