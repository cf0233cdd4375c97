import { kilometres } from '../../platform/kilometres'
import type { Place } from '../../records/places'

const BASE = 200
const PER_KILOMETRE = 6
const FARTHEST = 60

/** How many vehicles so many machines need. */
export const vehiclesNeeded = (machines: number) => Math.ceil(machines / 2)

/** What carrying machines costs, however far. */
export const freightOver = (way: number, machines: number) =>
  Math.round((BASE + way * PER_KILOMETRE) * vehiclesNeeded(machines))

export const isInReach = (way: number) => way <= FARTHEST

/** What carrying machines to a site costs; nothing for sites that no carrier goes to. */
export function freightFor(machines: number, from: Place, to: Place) {
  const way = kilometres(from, to)
  return isInReach(way) ? freightOver(way, machines) : undefined
}
