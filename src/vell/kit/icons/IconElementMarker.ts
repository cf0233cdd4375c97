/*
 * Pairs a map pin with a small dot centred on the pin's head at (12, 10).
 */
import { solidIcon } from './parts/solidIcon'

export const IconElementMarker = solidIcon(
  'M20 10c0 5-5.54 10.2-7.4 11.8a1 1 0 0 1-1.2 0C9.54 20.2 4 15 4 10a8 8 0 0 1 16 0z',
  'M12 9.2a.8.8 0 1 0 0 1.6.8.8 0 1 0 0-1.6z',
)
