/*
 * Draws a grid of three solid rounded squares, with a plus sign made of lines in the fourth place,
 * at the lower right.
 */
import { tileIcon } from './parts/tileIcon'

export const IconListColorful = tileIcon('blue', {
  solid:
    'M4 3h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1zm0 11h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1H4a1 1 0 0 1-1-1v-5a1 1 0 0 1 1-1zM15 3h5a1 1 0 0 1 1 1v5a1 1 0 0 1-1 1h-5a1 1 0 0 1-1-1V4a1 1 0 0 1 1-1z',
  lines: 'M17.5 14.5v6m-3-3h6',
})
