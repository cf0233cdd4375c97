/*
 * Draws two opposite arrows, the upper pointing right and the lower left.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuLending = tileIcon('purple', {
  lines: 'M21 7.5H4M16.5 3 21 7.5 16.5 12M3 16.5h17M7.5 12 3 16.5 7.5 21',
})
