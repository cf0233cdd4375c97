/*
 * Draws a round medal with the two tails of its ribbon hanging below it.
 */
import { solidIcon } from './parts/solidIcon'

export const IconMedalFilled = solidIcon(
  'm15.48 12.89 1.51 8.53a.5.5 0 0 1-.8.47l-3.59-2.7a1 1 0 0 0-1.2 0l-3.58 2.7a.5.5 0 0 1-.81-.47l1.51-8.53M12 2a6 6 0 1 0 0 12 6 6 0 1 0 0-12z',
)
