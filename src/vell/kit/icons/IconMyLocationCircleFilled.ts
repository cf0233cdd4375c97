/*
 * Draws crosshairs on a disc; both rings and the four ticks are centred on (28, 28).
 */
import { discIcon } from './parts/discIcon'

export const IconMyLocationCircleFilled = discIcon(
  { canvas: 56, radius: 20 },
  {
    lines:
      'M18 28h3m14 0h3M28 18v3m0 14v3m0-17a7 7 0 1 0 0 14 7 7 0 1 0 0-14zm0 4a3 3 0 1 0 0 6 3 3 0 1 0 0-6z',
    width: 2,
  },
)
