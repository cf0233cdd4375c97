/*
 * Outlines a funnel: a wide top that narrows into a short, slanted spout.
 */
import { lineIcon } from './parts/lineIcon'

export const IconFilter = lineIcon(
  'M10 20a1 1 0 0 0 .55.9l2 1A1 1 0 0 0 14 21v-7a2 2 0 0 1 .52-1.34l7.22-7.99A1 1 0 0 0 21 3H3a1 1 0 0 0-.74 1.67l7.22 7.99A2 2 0 0 1 10 14z',
)
