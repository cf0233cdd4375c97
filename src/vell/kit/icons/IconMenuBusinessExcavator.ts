/*
 * Draws a speech bubble as the solid, with its tail at the lower left and a heart as the mark.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuBusinessExcavator = tileIcon('orange', {
  solid:
    'M22 17a2 2 0 0 1-2 2H6.83a2 2 0 0 0-1.42.59l-2.2 2.2a.71.71 0 0 1-1.21-.5V5a2 2 0 0 1 2-2h16a2 2 0 0 1 2 2z',
  marks: 'm12 15.2-3.6-3.4A2.2 2.2 0 0 1 12 9.2a2.2 2.2 0 0 1 3.6 2.6z',
})
