type Listener = (payload: never) => void

/** Names are texts, or a private value that only sender and receiver know. */
export type EventName = string | symbol | object

const listeners = new Map<EventName, Set<{ listener: Listener }>>()

/** The app-wide event bus: listeners run at once, in the order in which they were added. */
export const eventEmitter = {
  addListener<Payload = unknown>(name: EventName, listener: (payload: Payload) => void) {
    const entry = { listener: listener as Listener }
    const entries = listeners.get(name) ?? new Set()
    listeners.set(name, entries.add(entry))
    return { remove: () => void entries.delete(entry) }
  },

  emit(name: EventName, payload?: unknown) {
    for (const { listener } of [...(listeners.get(name) ?? [])]) listener(payload as never)
  },

  removeAllListeners(name: EventName) {
    listeners.get(name)?.clear()
  },
}
