/*
 * Draws a code with rounded squares in three corners and loose strokes elsewhere; the strokes 0.04
 * long show as single dots through their caps.
 */
import { lineIcon } from './parts/lineIcon'

export const IconQrCode = lineIcon(
  'M4 3h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1zm13 0h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1h-3a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1zM4 16h3a1 1 0 0 1 1 1v3a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-3a1 1 0 0 1 1-1zm17 0h-3a2 2 0 0 0-2 2v3m5 0v.04M12 7v3a2 2 0 0 1-2 2H7m-4 0h.04M12 3h.04M12 16v.04M16 12h1m4 0v.04M12 21v-1',
)
