import type { Position } from './types'

type Listener = (position?: Position) => void

const listeners = new Set<Listener>()

export const report = (position?: Position) => listeners.forEach((listener) => listener(position))

/** Hears the positions between `startPositions` and `stopPositions`, and of each minute in which Android finds none. */
export function onPosition(listener: Listener) {
  const own: Listener = (position) => listener(position)
  listeners.add(own)
  return () => void listeners.delete(own)
}
