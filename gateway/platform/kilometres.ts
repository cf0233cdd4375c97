import { distance } from '@/services/geo'

type Position = { lat: number | string; lng: number | string }

/** Between two places, along the ground. */
export const kilometres = (from: Position, to: Position) =>
  distance({ latitude: from.lat, longitude: from.lng }, { latitude: to.lat, longitude: to.lng })
