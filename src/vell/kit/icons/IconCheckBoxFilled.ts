/*
 * A filled box with the tick as a second path.
 */
import { solidIcon } from './parts/solidIcon'

export const IconCheckBoxFilled = solidIcon(
  'M6 3h12a3 3 0 0 1 3 3v12a3 3 0 0 1-3 3H6a3 3 0 0 1-3-3V6a3 3 0 0 1 3-3z',
  'm7.8 12.3 2.9 2.9 5.5-5.9',
)
