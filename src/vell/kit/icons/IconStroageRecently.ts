/*
 * Draws a white clock with purple hands on a purple tile.
 */
import { tileIcon } from './parts/tileIcon'

export const IconStroageRecently = tileIcon(
  'purple',
  { solid: 'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z', marks: 'M12 6.5V12l3.5 2' },
  { size: 20 },
)
