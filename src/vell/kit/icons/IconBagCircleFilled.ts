/*
 * A filled briefcase; seam and clasp are a second path, to stand out.
 */
import { solidIcon } from './parts/solidIcon'

export const IconBagCircleFilled = solidIcon(
  'M4 6h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2zm12 0V4a2 2 0 0 0-2-2h-4a2 2 0 0 0-2 2v2z',
  'M21.5 12.6a18 18 0 0 1-19 0m9.5-.7h.04',
)
