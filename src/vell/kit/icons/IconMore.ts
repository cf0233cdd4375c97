/*
 * Draws three dots of radius 1 in a row, their centres 7 units apart.
 */
import { solidIcon } from './parts/solidIcon'

export const IconMore = solidIcon(
  'M5 11a1 1 0 1 0 0 2 1 1 0 1 0 0-2zm7 0a1 1 0 1 0 0 2 1 1 0 1 0 0-2zm7 0a1 1 0 1 0 0 2 1 1 0 1 0 0-2z',
)
