/*
 * Draws a coin marked with a Y-shaped sign that has two bars.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuPrice = tileIcon('green', {
  solid: 'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  marks: 'm8.7 7 3.3 4.8L15.3 7M12 11.8v5.7m-3-5.3h6M9 15h6',
})
