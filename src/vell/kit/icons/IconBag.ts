/*
 * A briefcase with its handle, a curved seam and a dot as clasp.
 */
import { lineIcon } from './parts/lineIcon'

export const IconBag = lineIcon(
  'M12 12h.04M16 6V4a2 2 0 0 0-2-2h-4a2 2 0 0 0-2 2v2m14 7a18.2 18.2 0 0 1-20 0m2-7h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V8a2 2 0 0 1 2-2z',
)
