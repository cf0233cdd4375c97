import type { Position } from '@/kit/map/projection'
import type { AddressRecord } from '@/services/apis/types'
import { distance, validLatLng } from '@/services/geo'

export type Places = {
  chosen?: AddressRecord
  /** What was chosen when the places around were found: it leads the list. */
  head?: AddressRecord
  around: AddressRecord[]
}

type Change =
  /** A row of the list: the rows keep their order. */
  | { type: 'tap'; address: AddressRecord }
  /** A place from elsewhere: a search result, or what lies under the pin. */
  | { type: 'move'; address: AddressRecord }
  | { type: 'find'; around: AddressRecord[] }
  /** The same place, of which more is known now. */
  | { type: 'complete'; place: AddressRecord; address: AddressRecord }

export const positionOf = (address?: AddressRecord | null): Position | undefined =>
  validLatLng(address?.lat, address?.lng)
    ? { latitude: Number(address?.lat), longitude: Number(address?.lng) }
    : undefined

/** Within a few steps of each other. */
export function isSamePlace(one?: Position, other?: Position) {
  return one && other ? distance(one, other) < 0.002 : false
}

export function changePlaces(places: Places, change: Change): Places {
  if (change.type === 'tap') return { ...places, chosen: change.address }
  if (change.type === 'move') return { ...places, chosen: change.address, head: change.address }
  if (change.type === 'complete') {
    const complete = (one?: AddressRecord) => (one === change.place ? change.address : one)
    return { ...places, chosen: complete(places.chosen), head: complete(places.head) }
  }
  const chosen = places.chosen ?? change.around[0]
  return { chosen, head: chosen, around: change.around }
}

/** The list: no place stands there twice. */
export const rowsOf = ({ head, around }: Places) =>
  head ? [head, ...around.filter((place) => !isSamePlace(positionOf(place), positionOf(head)))] : around
