import gcoord from 'gcoord'
import type { Point, Position, Reading } from './types'

const convert = ({ latitude, longitude }: Point, from: 'WGS84' | 'GCJ02', to: 'WGS84' | 'GCJ02') => {
  const [east, north] = gcoord.transform([longitude, latitude], gcoord[from], gcoord[to])
  return { latitude: north, longitude: east }
}

/** Satellites speak of WGS-84, the maps of the platform are drawn in GCJ-02; outside China both are the same. */
export const toGcj02 = (point: Point) => convert(point, 'WGS84', 'GCJ02')
export const fromGcj02 = (point: Point) => convert(point, 'GCJ02', 'WGS84')

export const toPosition = ({ coords, timestamp }: Reading): Position => ({
  ...toGcj02(coords),
  accuracy: coords.accuracy ?? 0,
  altitude: coords.altitude ?? 0,
  heading: coords.heading ?? 0,
  speed: coords.speed ?? 0,
  timestamp,
})
