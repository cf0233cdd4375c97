/*
 * Outlines a page with a folded corner and three text lines, the first one shorter.
 */
import { lineIcon } from './parts/lineIcon'

export const IconDocument = lineIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2zm8-20v5a1 1 0 0 0 1 1h5M10 9H8m8 4H8m8 4H8',
)
