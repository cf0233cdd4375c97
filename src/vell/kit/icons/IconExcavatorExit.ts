/*
 * Draws a digger with an up arrow at its top left; arm and arrow are lines, the cab window is a
 * mark.
 */
import { tileIcon } from './parts/tileIcon'

export const IconExcavatorExit = tileIcon('orange', {
  solid:
    'M4 18.2h9.6a1.6 1.6 0 0 1 0 3.2H4a1.6 1.6 0 0 1 0-3.2zm-1.2-3v-2.4a1 1 0 0 1 1-1h3V7a1 1 0 0 1 1-1h2.6a1 1 0 0 1 .9.55l2.9 5.6v3zm18.9-5v3.4a3 3 0 0 1-4.8.6z',
  lines: 'm13.4 10.2 3.6-7 4.7 7m-19-2v-6M.8 4.1l1.9-1.9 1.9 1.9',
  marks: 'M9.4 8.8v2.6h1.5',
})
