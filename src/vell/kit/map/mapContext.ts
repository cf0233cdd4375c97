import { createContext, use } from 'react'
import type { Layer, MapCamera } from './MapCamera'
import type { Size } from './projection'

/** What a map hands to the things drawn on it. */
export const MapContext = createContext<{ camera: MapCamera; layer: Layer; size: Size } | null>(null)

export function useMap() {
  const map = use(MapContext)
  if (!map) throw new Error('Markers and lines are drawn inside a map')
  return map
}
