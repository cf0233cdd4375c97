/*
 * Joins two solid dots, top left and bottom right, with an S-shaped route.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuTransfer = tileIcon('yellow', {
  solid: 'M6 2a3 3 0 1 0 0 6 3 3 0 1 0 0-6zm12 14a3 3 0 1 0 0 6 3 3 0 1 0 0-6z',
  lines: 'M9 5h8.5a3.5 3.5 0 0 1 0 7h-11a3.5 3.5 0 0 0 0 7H15',
})
