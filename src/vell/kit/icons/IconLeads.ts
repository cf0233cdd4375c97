/*
 * Draws a person with a small magnifying glass at the lower right.
 */
import { lineIcon } from './parts/lineIcon'

export const IconLeads = lineIcon(
  'M10 3a5 5 0 1 0 0 10 5 5 0 1 0 0-10zM2 21a8 8 0 0 1 10.43-7.62M18 15a3 3 0 1 0 0 6 3 3 0 1 0 0-6zm4 7-1.9-1.9',
)
