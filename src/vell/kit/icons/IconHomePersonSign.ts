/*
 * Draws a person as a round head above a half disc for the shoulders.
 */
import { tileIcon } from './parts/tileIcon'

export const IconHomePersonSign = tileIcon(
  'teal',
  { solid: 'M12 3a5 5 0 1 0 0 10 5 5 0 1 0 0-10zM4 21a8 8 0 0 1 16 0z' },
  { corners: 24, size: 40 },
)
