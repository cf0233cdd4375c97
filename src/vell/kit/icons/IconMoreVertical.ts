/*
 * Draws three dots of radius 1 in a column, centred at y = 5, 12 and 19.
 */
import { solidIcon } from './parts/solidIcon'

export const IconMoreVertical = solidIcon(
  'M12 4a1 1 0 1 0 0 2 1 1 0 1 0 0-2zm0 7a1 1 0 1 0 0 2 1 1 0 1 0 0-2zm0 7a1 1 0 1 0 0 2 1 1 0 1 0 0-2z',
)
