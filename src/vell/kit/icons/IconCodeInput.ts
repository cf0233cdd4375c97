/*
 * A keyboard, with dots for its keys and a line as space bar.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCodeInput = lineIcon(
  'M10 8h.04M12 12h.04M14 8h.04M16 12h.04M18 8h.04M6 8h.04M7 16h10m-9-4h.04M4 4h16a2 2 0 0 1 2 2v12a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2z',
)
