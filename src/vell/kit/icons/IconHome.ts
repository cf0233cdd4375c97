/*
 * Outlines a house with a pitched roof and a door that is open at the bottom.
 */
import { lineIcon } from './parts/lineIcon'

export const IconHome = lineIcon(
  'M15 21v-8a1 1 0 0 0-1-1h-4a1 1 0 0 0-1 1v8M3 10a2 2 0 0 1 .7-1.53l7-6a2 2 0 0 1 2.6 0l7 6A2 2 0 0 1 21 10v9a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2z',
)
