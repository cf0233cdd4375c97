/*
 * Draws a gabled building as the solid, with an up arrow inside it as the mark.
 */
import { tileIcon } from './parts/tileIcon'

export const IconExcavatorOutbound = tileIcon('red', {
  solid:
    'M22 19a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 1.13-1.8l7.95-3.98a2 2 0 0 1 1.84 0l7.95 3.98A2 2 0 0 1 22 8z',
  marks: 'M12 17v-7m-3 2.7 3-3 3 3',
})
