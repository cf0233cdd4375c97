/*
 * Draws a speech bubble with three text lines of unequal length.
 */
import { lineIcon } from './parts/lineIcon'

export const IconMessage = lineIcon(
  'M22 17a2 2 0 0 1-2 2H6.83a2 2 0 0 0-1.42.59l-2.2 2.2a.71.71 0 0 1-1.21-.5V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2zM7 11h10M7 15h6M7 7h8',
)
