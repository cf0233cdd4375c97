/*
 * An empty box, 18 units wide, with corners of radius 3.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCheckBox = lineIcon(
  'M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z',
)
