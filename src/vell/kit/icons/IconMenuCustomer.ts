/*
 * Draws one person as a solid and part of a second behind it as lines.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuCustomer = tileIcon('blue', {
  solid: 'M9 3.5a4 4 0 1 0 0 8 4 4 0 1 0 0-8zm-7 17v-1a5 5 0 0 1 5-5h4a5 5 0 0 1 5 5v1z',
  lines: 'M16 3.8a4 4 0 0 1 0 7.4m6 9.3v-1a5 5 0 0 0-3-4.6',
})
