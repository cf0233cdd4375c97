/*
 * Draws a white warehouse on a blue tile, its door and shelf in the darker blue.
 */
import { tileIcon } from './parts/tileIcon'

export const IconStroageWarehouse = tileIcon(
  'blue',
  {
    solid:
      'M22 19a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 1.13-1.8l7.95-3.98a2 2 0 0 1 1.84 0l7.95 3.98A2 2 0 0 1 22 8z',
    marks: 'M6.5 21v-9h11v9m-11-4.5h11',
  },
  { size: 20 },
)
