/*
 * Draws a signpost whose board comes to a point at both its left and right ends.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProjectGuide = lineIcon(
  'M12 13v8m0-18v3m-9.65 4.35a1.2 1.2 0 0 1 0-1.7l2.06-2.06A2 2 0 0 1 5.83 6h12.34a2 2 0 0 1 1.42.59l2.06 2.06a1.2 1.2 0 0 1 0 1.7l-2.06 2.06a2 2 0 0 1-1.42.59H5.83a2 2 0 0 1-1.42-.59z',
)
