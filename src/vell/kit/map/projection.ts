/** Degrees in GCJ-02. */
export type Position = { latitude: number; longitude: number }

/** A place on the flat world, whose sides are 1 long: x runs east and y south. */
export type Spot = { x: number; y: number }
export type Camera = Spot & { zoom: number }
export type Size = { width: number; height: number }
/** Points kept free: left, right, top, bottom. */
export type Margins = readonly [number, number, number, number]

const radians = Math.PI / 180
/** Mercator's map ends before the poles. */
const furthest = 85.0511

/** The world's side in points. */
export const worldSide = (zoom: number) => 256 * 2 ** zoom

const coordinate = (value: unknown) =>
  typeof value === 'number' || (typeof value === 'string' && value.trim() !== '') ? Number(value) : NaN

/** Records carry numbers or texts; without two numbers there is no position. */
export function toPosition(value?: { latitude?: unknown; longitude?: unknown } | null): Position | undefined {
  const [latitude, longitude] = [coordinate(value?.latitude), coordinate(value?.longitude)]
  return Number.isFinite(latitude) && Number.isFinite(longitude) ? { latitude, longitude } : undefined
}

export function project({ latitude, longitude }: Position): Spot {
  const north = Math.max(-furthest, Math.min(furthest, latitude)) * radians
  return { x: longitude / 360 + 0.5, y: 0.5 - Math.asinh(Math.tan(north)) / (2 * Math.PI) }
}

export const unproject = ({ x, y }: Spot): Position => ({
  latitude: Math.atan(Math.sinh((0.5 - y) * 2 * Math.PI)) / radians,
  longitude: (x - 0.5) * 360,
})

/** Where a spot lies from the camera's centre, in points. */
export function offsetOf(spot: Spot, camera: Camera): Spot {
  const side = worldSide(camera.zoom)
  return { x: (spot.x - camera.x) * side, y: (spot.y - camera.y) * side }
}

/** The spot so many points from the camera's centre. */
export function spotAt(offset: Spot, camera: Camera): Spot {
  const side = worldSide(camera.zoom)
  return { x: camera.x + offset.x / side, y: camera.y + offset.y / side }
}

/** Zooms while the spot under `offset` stays where it is on the screen. */
export function zoomAround(camera: Camera, offset: Spot, zoom: number): Camera {
  const fixed = spotAt(offset, camera)
  const side = worldSide(zoom)
  return { x: fixed.x - offset.x / side, y: fixed.y - offset.y / side, zoom }
}

export const metresPerPoint = (latitude: number, zoom: number) =>
  (40_075_017 * Math.cos(latitude * radians)) / worldSide(zoom)

/** The closest camera that shows all spots inside the margins. */
export function fitCamera(spots: Spot[], size: Size, margins: Margins, closest: number): Camera | undefined {
  if (!spots.length) return undefined
  const [xs, ys] = [spots.map(({ x }) => x), spots.map(({ y }) => y)]
  const [west, east, north, south] = [Math.min(...xs), Math.max(...xs), Math.min(...ys), Math.max(...ys)]
  // Margins wider than a small map leave a quarter of it.
  const room = (side: number, before: number, after: number) => Math.max(side - before - after, side / 4)
  const [left, right, top, bottom] = margins
  const zoom = Math.min(
    closest,
    Math.log2(room(size.width, left, right) / (east - west) / 256),
    Math.log2(room(size.height, top, bottom) / (south - north) / 256),
  )
  const side = worldSide(zoom)
  const shift = (before: number, after: number, length: number) =>
    before + after < length * 0.75 ? (after - before) / 2 / side : 0
  return {
    x: (west + east) / 2 + shift(left, right, size.width),
    y: (north + south) / 2 + shift(top, bottom, size.height),
    zoom,
  }
}
