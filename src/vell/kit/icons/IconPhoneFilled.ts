/*
 * Draws the receiver of `IconPhoneCall` without the waves; its path is left open, and filling
 * closes it.
 */
import { solidIcon } from './parts/solidIcon'

export const IconPhoneFilled = solidIcon(
  'M13.83 16.57a1 1 0 0 0 1.22-.3l.35-.47A2 2 0 0 1 17 15h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2A18 18 0 0 1 2 4a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v3a2 2 0 0 1-.8 1.6l-.47.35a1 1 0 0 0-.29 1.23 14 14 0 0 0 6.4 6.39',
)
