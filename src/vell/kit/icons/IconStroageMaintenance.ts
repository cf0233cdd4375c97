/*
 * Draws a white wrench on an orange tile, 20 points wide unless its user names a size.
 */
import { tileIcon } from './parts/tileIcon'

export const IconStroageMaintenance = tileIcon(
  'orange',
  {
    solid:
      'M14.7 6.3a1 1 0 0 0 0 1.4l1.6 1.6a1 1 0 0 0 1.4 0l3.1-3.1c.33-.33.87-.23.99.21a6 6 0 0 1-8.26 7.06l-7.91 7.91a1 1 0 0 1-3-3l7.91-7.91a6 6 0 0 1 7.06-8.26c.44.12.54.66.22.98z',
  },
  { size: 20 },
)
