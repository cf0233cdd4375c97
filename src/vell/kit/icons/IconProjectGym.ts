/*
 * Draws a round arena with an oval rim and two flags.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProjectGym = lineIcon(
  'M3 10c0-1.7 4-3 9-3s9 1.3 9 3v7c0 1.7-4 3-9 3s-9-1.3-9-3zm0 0c0 1.7 4 3 9 3s9-1.3 9-3M7 7.4V3l3 1.3-3 1.3m10 1.8V3l3 1.3-3 1.3M12 13v7',
)
