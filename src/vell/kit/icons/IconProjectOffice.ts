/*
 * Draws an office block with a door and nine dots for windows, three rows of three.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProjectOffice = lineIcon(
  'M12 10h.04M12 14h.04M12 6h.04M16 10h.04M16 14h.04M16 6h.04M8 10h.04M8 14h.04M8 6h.04M9 22v-3a1 1 0 0 1 1-1h4a1 1 0 0 1 1 1v3M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2z',
)
