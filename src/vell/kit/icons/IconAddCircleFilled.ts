/*
 * A plus of two filled bars, centred on the 21 by 20 canvas.
 */
import { discIcon } from './parts/discIcon'

export const IconAddCircleFilled = discIcon(
  { canvas: [21, 20], radius: 10 },
  { fill: 'M5.5 9.25h10v1.5h-10zM9.75 5h1.5v10h-1.5z' },
)
