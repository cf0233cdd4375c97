/*
 * Draws a clipboard with its clip and two rows, each a dot and a line.
 */
import { lineIcon } from './parts/lineIcon'

export const IconOrder = lineIcon(
  'M9 2h6a1 1 0 0 1 1 1v2a1 1 0 0 1-1 1H9a1 1 0 0 1-1-1V3a1 1 0 0 1 1-1zm7 2h2a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2h2m4 7h4m-4 5h4m-8-5h.04M8 16h.04',
)
