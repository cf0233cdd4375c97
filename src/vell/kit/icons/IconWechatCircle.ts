/*
 * Draws a circle with six strokes inside, all in white lines on a green disc.
 */
import { tileIcon } from './parts/tileIcon'

export const IconWechatCircle = tileIcon(
  'green',
  {
    lines:
      'M3 12a9 9 0 1 0 18 0 9 9 0 1 0-18 0m.6 3h10.55M6.55 4.94l3.26 10.03m7.22-10.33-8.53 6.2m12.06 3.67-8.54-6.2m.24 12.61 3.26-10.04',
  },
  { corners: 24, size: 48 },
)
