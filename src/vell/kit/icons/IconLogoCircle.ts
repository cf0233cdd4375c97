/*
 * Draws a ring with a diagonal tail, like a Q, from lines alone.
 */
import { tileIcon } from './parts/tileIcon'

export const IconLogoCircle = tileIcon(
  'purple',
  { lines: 'M12 4a8 8 0 1 0 0 16 8 8 0 1 0 0-16zm2.5 10.5 5 5.5' },
  { corners: 24, size: 40 },
)
