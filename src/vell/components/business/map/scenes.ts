import { project, toPosition, unproject, worldSide } from '@/kit/map/projection'
import type { Position } from '@/kit/map/projection'
import { distance, validLatLng } from '@/services/geo'

export type Place = { latitude?: unknown; longitude?: unknown }

export type MachineState = {
  onlineStatus?: string | null
  batteryLevel?: number | string | null
  engineMode?: number | null
  locateTime?: string | number | null
  poiName?: string | null
}

export type SceneData = {
  from?: Place | null
  to?: Place | null
  car?: (Place & { extra?: { eta?: string | null } | null }) | null
  /** The machine or place on show; in "view_region" it is the user. */
  target?: (Place & { extra?: MachineState | null }) | null
  /** The project's check-in point. */
  region?: Place | null
}

/** `moves`: the user moves the map, and the camera leaves it alone. */
export const scenes = {
  normal: { moves: false, showsUser: false },
  delivery: { moves: false, showsUser: false },
  view_location: { moves: true, showsUser: true },
  pick_address: { moves: true, showsUser: true },
  view_region: { moves: false, showsUser: true },
} as const

export type Scene = keyof typeof scenes

/** Nothing when the coordinates are missing or invalid. */
export const placeOf = (place?: Place | null): Position | undefined =>
  validLatLng(place?.latitude, place?.longitude) ? toPosition(place) : undefined

export const closeUp = 14

function middle(one: Position, other: Position) {
  const [a, b] = [project(one), project(other)]
  return unproject({ x: (a.x + b.x) / 2, y: (a.y + b.y) / 2 })
}

/** The zoom that shows `to` when `from` is in the middle, with room for the pin above `to` on a low map. */
function zoomFor(from: Position, to: Position, reach = 26) {
  const [a, b] = [project(from), project(to)]
  return Math.log2(reach / (Math.hypot(a.x - b.x, a.y - b.y) * worldSide(0)))
}

export type View = { position: Position; zoom: number } | { all: Position[] }

/** What the camera is to show; nothing leaves it where it is. */
export function viewOf(scene: Scene, { from, to, car, target, region }: SceneData): View | undefined {
  const places = [from, to, car, target].flatMap((place) => placeOf(place) ?? [])
  const [one, other] = places
  if (!one) return undefined
  if (!other) {
    const site = scene === 'view_region' ? placeOf(region) : undefined
    return { position: one, zoom: site ? Math.min(12, zoomFor(one, site)) : closeUp }
  }
  if (places.length > 2 || distance(one, other) >= 1) return { all: places }
  const { latitude, longitude } = middle(one, other)
  // A little further north: the signs stand above their places.
  return { position: { latitude: latitude + 0.0015, longitude }, zoom: closeUp }
}

/** From here on the check-in area is drawn as a single sign. */
export const isFarFrom = (target?: Position, region?: Position) =>
  target && region ? distance(target, region) > 10 : false
