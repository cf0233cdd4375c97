export type TrackingPoint = { key: string; method: string; params?: unknown; immediately?: boolean }

const points: TrackingPoint[] = []

/** The tracking pipe. */
export const Farm = {
  plant(point: TrackingPoint) {
    points.push(point)
    if (points.length > 500) points.shift()
  },
  addNutr(common: object) {
    void common
  },
}
