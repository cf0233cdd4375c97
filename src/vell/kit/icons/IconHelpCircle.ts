/*
 * Draws a question mark in a ring; its dot is a 0.04 long stroke, which shows through its line
 * caps.
 */
import { lineIcon } from './parts/lineIcon'

export const IconHelpCircle = lineIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20zM9 9.5a3 2.5 0 0 1 6 0c0 2-2 2-3 3.5m0 4h.04',
)
