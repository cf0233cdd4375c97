/*
 * Draws a spanner on a disc, its jaw an arc with a gap at the upper right.
 */
import { markIcon } from './parts/markIcon'

export const IconRepairCircle = markIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'M16.7 9.3a3 3 0 1 1-2-2m-2.9 4.9-4 4',
)
