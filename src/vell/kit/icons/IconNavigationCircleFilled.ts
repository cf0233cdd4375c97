/*
 * Draws a pointer aimed at the upper right on a disc that spans the whole canvas, 2 × 24 = 48.
 */
import { discIcon } from './parts/discIcon'

export const IconNavigationCircleFilled = discIcon(
  { canvas: 48, radius: 24 },
  {
    fill: 'M21.53 29.12a3.5 3.5 0 0 0-2.07-2.07l-6.56-2.39a1.15 1.15 0 0 1 .1-2.06l19.55-8.05a1.15 1.15 0 0 1 1.5 1.5L26 35.59a1.15 1.15 0 0 1-2.14-.05z',
  },
)
