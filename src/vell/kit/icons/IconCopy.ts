/*
 * Two sheets; the rear one stops where the front covers it.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCopy = lineIcon(
  'M10 8h10a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H10a2 2 0 0 1-2-2V10a2 2 0 0 1 2-2zm-6 8a2 2 0 0 1-2-2V4c0-1.1.9-2 2-2h10a2 2 0 0 1 2 2',
)
