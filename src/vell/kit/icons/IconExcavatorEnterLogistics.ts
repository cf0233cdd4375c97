/*
 * Draws a truck as one solid, with its two wheels and the edge of the cab as marks.
 */
import { tileIcon } from './parts/tileIcon'

export const IconExcavatorEnterLogistics = tileIcon('teal', {
  solid:
    'M4 4h8a2 2 0 0 1 2 2v2h3.52a1 1 0 0 1 .78.38l3.48 4.35a1 1 0 0 1 .22.62V17a1 1 0 0 1-1 1H3a1 1 0 0 1-1-1V6a2 2 0 0 1 2-2z',
  marks: 'M7 16a2 2 0 1 0 0 4 2 2 0 1 0 0-4zm10 0a2 2 0 1 0 0 4 2 2 0 1 0 0-4zm-3-8v4.5h7',
})
