/*
 * Draws four rounded corner brackets with a scan line across the middle.
 */
import { lineIcon } from './parts/lineIcon'

export const IconScan = lineIcon(
  'M3 7V5a2 2 0 0 1 2-2h2m10 0h2a2 2 0 0 1 2 2v2m0 10v2a2 2 0 0 1-2 2h-2M7 21H5a2 2 0 0 1-2-2v-2m4-5h10',
)
