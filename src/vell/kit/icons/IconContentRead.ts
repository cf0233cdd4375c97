/*
 * An open eye with a round pupil, with 16 as its preset size.
 */
import { lineIcon } from './parts/lineIcon'

export const IconContentRead = lineIcon(
  'M2.06 12.35a1 1 0 0 1 0-.7 10.75 10.75 0 0 1 19.88 0 1 1 0 0 1 0 .7 10.75 10.75 0 0 1-19.88 0M12 9a3 3 0 1 0 0 6 3 3 0 1 0 0-6z',
  { size: 16 },
)
