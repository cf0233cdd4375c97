/*
 * Draws a sheet with three text lines, the last half as long.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuOrder = tileIcon('blue', {
  solid: 'M6 4h12a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zm3.5-2h5',
  marks: 'M9 8.5h6m-6 4h6m-6 4h3',
})
