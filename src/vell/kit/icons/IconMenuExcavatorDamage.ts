/*
 * Draws a magnifying glass with an exclamation mark inside its lens.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuExcavatorDamage = tileIcon('red', {
  solid: 'M11 3a8 8 0 1 0 0 16 8 8 0 1 0 0-16z',
  lines: 'm21 21-4.3-4.3',
  marks: 'M11 7.2v4.4m0 3h.04',
})
