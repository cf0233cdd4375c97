import { useState, useSyncExternalStore } from 'react'
import { createStore } from 'zustand/vanilla'
import { initialState, type StoreState } from './stores/state'

const state = createStore<StoreState>(() => ({ ...initialState }))

export type Action = { type: 'set'; payload: Partial<StoreState> }

/** The one state of the app. `setState` merges shallowly: nested records are handed in whole. */
export const store = {
  get state() {
    return state.getState()
  },
  setState: (payload: Partial<StoreState>) => state.setState(payload),
  dispatch({ type, payload }: Action) {
    if (type !== 'set') throw new Error()
    state.setState(payload)
  },
}

export type Store = { state: StoreState; setState: typeof store.setState; dispatch: typeof store.dispatch }

/**
 * Remembers which fields a screen has read; its view of the state is new only when one of them changed. The view
 * itself always shows the state of the moment, since a button may read a field that the drawing never did.
 */
function createReader() {
  const read = new Set<PropertyKey>()
  const look = (snapshot: StoreState): Store => ({
    state: new Proxy(snapshot, {
      get(_, key) {
        read.add(key)
        return Reflect.get(state.getState(), key)
      },
    }),
    setState: store.setState,
    dispatch: store.dispatch,
  })
  let seen = state.getState()
  let view = look(seen)
  return () => {
    const now = state.getState()
    if (now !== seen && [...read].some((key) => Reflect.get(now, key) !== Reflect.get(seen, key)))
      view = look(now)
    seen = now
    return view
  }
}

/** The state for a screen, which is drawn again only when a field that it reads has changed. */
export function useStore(): Store {
  const [reader] = useState(createReader)
  return useSyncExternalStore(state.subscribe, reader, reader)
}
