/*
 * A calculator on a green tile, its display a line and its six keys dots.
 */
import { tileIcon } from './parts/tileIcon'

export const IconCalculatorColorful = tileIcon('green', {
  solid: 'M6 2h12a2 2 0 0 1 2 2v16a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2z',
  marks: 'M8 7h8m-8 5h.04M12 12h.04M16 12h.04M8 16.5h.04m3.96 0h.04m3.96 0h.04',
})
