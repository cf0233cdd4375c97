/*
 * Draws a trophy: the cup is the solid, its handles, stem and foot are lines, and a star is the
 * mark.
 */
import { tileIcon } from './parts/tileIcon'

export const IconRank = tileIcon('yellow', {
  solid: 'M6 9a6 6 0 0 0 12 0V3a1 1 0 0 0-1-1H7a1 1 0 0 0-1 1z',
  lines: 'M12 15v4m-5 2.5h10m1-17.3h3.2v2.3a3.3 3.3 0 0 1-3.4 3.3M6 4.2H2.8v2.3a3.3 3.3 0 0 0 3.4 3.3',
  marks: 'm12 5 1 2 2 .3-1.5 1.5.4 2.2-1.9-1-1.9 1 .4-2.2L9 7.3l2-.3z',
})
