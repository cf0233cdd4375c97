import { useEffectEvent, useLayoutEffect } from 'react'
import type { AppEvents } from '@/services/appEvents'
import { eventEmitter } from '@/services/events'
import type { EventName, PayloadOf } from '@/services/events'

/** Hears an app event while the component is there; the listener sees the newest values, never stale ones. */
export function useEvent<Name extends EventName>(name: Name, listener: (payload: PayloadOf<Name>) => void) {
  const onEvent = useEffectEvent(listener)
  useLayoutEffect(() => eventEmitter.addListener(name, (payload) => onEvent(payload)).remove, [name])
}

/** The same for several events, whatever they carry. */
export function useEvents(names: readonly (keyof AppEvents)[] | undefined, listener: () => void) {
  const onEvent = useEffectEvent(listener)
  useLayoutEffect(() => {
    const heard = names?.map((name) => eventEmitter.addListener(name, () => onEvent()))
    return () => heard?.forEach((entry) => entry.remove())
  }, [names])
}
