export interface Point {
  latitude: number
  longitude: number
}

/** In GCJ-02, the coordinates of the maps and of the platform. */
export interface Position extends Point {
  /** In metres. */
  accuracy: number
  altitude: number
  /** Degrees from north. */
  heading: number
  /** In metres a second. */
  speed: number
  /** Milliseconds since the epoch. */
  timestamp: number
}

/** What phones and browsers report, in WGS-84. */
export interface Reading {
  coords: Point & {
    accuracy: number | null
    altitude: number | null
    heading: number | null
    speed: number | null
  }
  timestamp: number
}
