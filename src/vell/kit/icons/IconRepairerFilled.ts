/*
 * Draws a person in a brimmed helmet, with a half ellipse for the shoulders.
 */
import { solidIcon } from './parts/solidIcon'

export const IconRepairerFilled = solidIcon(
  'M5.8 7.6h12.4m-11-.2a4.8 4.8 0 0 1 9.6 0zm1.2 3a3.6 3.6 0 0 0 7.2 0zM4.2 21a7.8 4.4 0 0 1 15.6 0z',
)
