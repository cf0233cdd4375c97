/*
 * Draws a speech bubble with its tail at the lower left and two text lines, the second shorter.
 */
import { tileIcon } from './parts/tileIcon'

export const IconHomeMessage = tileIcon(
  'blue',
  {
    solid:
      'M22 17a2 2 0 0 1-2 2H6.83a2 2 0 0 0-1.42.59l-2.2 2.2a.71.71 0 0 1-1.21-.5V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2z',
    marks: 'M7 9h10M7 13.5h6',
  },
  { corners: 24, size: 40 },
)
