import type { AppEvents } from './appEvents'

/** A private event name: an object that only sender and receiver hold, typed with what the event carries. */
export type Channel<Payload> = { readonly carries?: Payload }

export type EventName = keyof AppEvents | symbol | object

export type PayloadOf<Name> = Name extends keyof AppEvents
  ? AppEvents[Name]
  : Name extends Channel<infer Payload>
    ? Payload
    : unknown

/** The names of the events that can carry this payload. */
export type EventWith<Payload> =
  | { [Name in keyof AppEvents]: Payload extends AppEvents[Name] ? Name : never }[keyof AppEvents]
  | symbol
  | object

/** The names of the events that can be sent without a payload. */
export type Signal = {
  [Name in keyof AppEvents]: undefined extends AppEvents[Name] ? Name : never
}[keyof AppEvents]

type Sent<Payload> = undefined extends Payload ? [payload?: Payload] : [payload: Payload]

type Listener = (payload: never) => void

const listeners = new Map<EventName, Set<{ listener: Listener }>>()

/** The app-wide event bus: listeners run at once, in the order in which they were added. */
export const eventEmitter = {
  addListener<Name extends EventName>(name: Name, listener: (payload: PayloadOf<Name>) => void) {
    const entry = { listener: listener as Listener }
    const entries = listeners.get(name) ?? new Set()
    listeners.set(name, entries.add(entry))
    return { remove: () => void entries.delete(entry) }
  },

  emit<Name extends EventName>(name: Name, ...[payload]: Sent<PayloadOf<Name>>) {
    for (const { listener } of [...(listeners.get(name) ?? [])]) listener(payload as never)
  },

  removeAllListeners(name: EventName) {
    listeners.get(name)?.clear()
  },
}
