import gcoord from 'gcoord'
import type { Point, Position, Reading } from './types'

/** Satellites speak of WGS-84, the maps of the platform are drawn in GCJ-02; outside China both are the same. */
export function toGcj02({ latitude, longitude }: Point) {
  const [east, north] = gcoord.transform([longitude, latitude], gcoord.WGS84, gcoord.GCJ02)
  return { latitude: north, longitude: east }
}

export const toPosition = ({ coords, timestamp }: Reading): Position => ({
  ...toGcj02(coords),
  accuracy: coords.accuracy ?? 0,
  altitude: coords.altitude ?? 0,
  heading: coords.heading ?? 0,
  speed: coords.speed ?? 0,
  timestamp,
})
