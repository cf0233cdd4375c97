/*
 * Draws two arrows that follow each other round a circle.
 */
import { lineIcon } from './parts/lineIcon'

export const IconSync = lineIcon(
  'M3 12a9 9 0 0 1 9-9 9.8 9.8 0 0 1 6.74 2.74L21 8m0-5v5h-5m5 4a9 9 0 0 1-9 9 9.8 9.8 0 0 1-6.74-2.74L3 16m5 0H3v5',
)
