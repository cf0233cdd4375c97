type Point = { latitude: number | string; longitude: number | string }

const isWithin = (value: unknown, limit: number) => {
  const number = typeof value === 'string' && value.trim() ? Number(value) : value
  return typeof number === 'number' && Math.abs(number) <= limit
}

/** False for missing coordinates and for such that are nowhere on earth. */
export const validLatLng = (latitude: unknown, longitude: unknown) =>
  isWithin(latitude, 90) && isWithin(longitude, 180)

const EARTH_RADIUS = 6371
const radians = (degrees: number | string) => (Number(degrees) * Math.PI) / 180

/** In kilometres, along the ground. */
export function distance(from: Point, to: Point) {
  const [south, north] = [radians(from.latitude), radians(to.latitude)]
  const height = Math.sin((north - south) / 2) ** 2
  const width = Math.sin((radians(to.longitude) - radians(from.longitude)) / 2) ** 2
  return (
    2 * EARTH_RADIUS * Math.asin(Math.min(1, Math.sqrt(height + Math.cos(south) * Math.cos(north) * width)))
  )
}
