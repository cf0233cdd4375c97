import { kilometres } from '../platform/kilometres'
import type { Place } from '../seed/places'

const BASE = 200
const PER_KILOMETRE = 6
const FARTHEST = 60

/** What carrying machines to a site costs; nothing for sites that no carrier goes to. */
export function freightFor(machines: number, from: Place, to: Place) {
  const way = kilometres(from, to)
  return way > FARTHEST ? undefined : Math.round((BASE + way * PER_KILOMETRE) * Math.ceil(machines / 2))
}
