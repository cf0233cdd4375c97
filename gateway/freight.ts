import { distance } from '@/services/geo'
import type { Place } from './seed/places'

type Position = Pick<Place, 'lat' | 'lng'>

/** Kilometres between two places, as the crow flies. */
export const kilometres = (from: Position, to: Position) =>
  Number(
    distance({ latitude: from.lat, longitude: from.lng }, { latitude: to.lat, longitude: to.lng }).toFixed(1),
  )

const BASE = 200
const PER_KILOMETRE = 6
const FARTHEST = 60

/** What carrying machines to a site costs; nothing for sites that no carrier goes to. */
export function freightFor(machines: number, from: Position, to: Position) {
  const way = kilometres(from, to)
  return way > FARTHEST ? undefined : Math.round((BASE + way * PER_KILOMETRE) * Math.ceil(machines / 2))
}
