import { worldSide } from './projection'
import type { Spot } from './projection'

/** The side of a square whose markers share a bubble, in points. */
const cell = 64
/** From this zoom on every marker stands alone. */
const closest = 18

/** Puts together what would overlap at this zoom. Panning changes no group. */
export function cluster<Item extends { spot: Spot }>(items: readonly Item[], zoom: number): Item[][] {
  if (zoom >= closest) return items.map((item) => [item])
  const cells = worldSide(Math.floor(zoom)) / cell
  const groups = new Map<string, Item[]>()
  for (const item of items) {
    const key = `${Math.floor(item.spot.x * cells)}/${Math.floor(item.spot.y * cells)}`
    const group = groups.get(key)
    if (group) group.push(item)
    else groups.set(key, [item])
  }
  return [...groups.values()]
}
