/*
 * Draws a white map pin with a teal ring inside on a teal tile.
 */
import { tileIcon } from './parts/tileIcon'

export const IconStroageTemporally = tileIcon(
  'teal',
  {
    solid: 'M20 10c0 5-5.54 10.2-7.4 11.8a1 1 0 0 1-1.2 0C9.54 20.2 4 15 4 10a8 8 0 0 1 16 0z',
    marks: 'M12 7.2a2.8 2.8 0 1 0 0 5.6 2.8 2.8 0 1 0 0-5.6z',
  },
  { size: 20 },
)
