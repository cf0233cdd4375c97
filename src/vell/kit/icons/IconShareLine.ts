/*
 * Draws three circles joined by two lines in the current colour.
 */
import { lineIcon } from './parts/lineIcon'

export const IconShareLine = lineIcon(
  'M18 2a3 3 0 1 0 0 6 3 3 0 1 0 0-6zM6 9a3 3 0 1 0 0 6 3 3 0 1 0 0-6zm12 7a3 3 0 1 0 0 6 3 3 0 1 0 0-6zm-9.41-2.49 6.83 3.98m-.01-10.98-6.82 3.98',
)
