/*
 * Draws a solid person with a check mark at the lower right.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuLeadManager = tileIcon('teal', {
  solid: 'M9.5 3a4.5 4.5 0 1 0 0 9 4.5 4.5 0 1 0 0-9zM2 21a7.5 7.5 0 0 1 12.5-5.5L14 21z',
  lines: 'm16 18.5 2 2 4-4',
})
