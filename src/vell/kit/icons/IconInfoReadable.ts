/*
 * Draws a page with three text lines, the first one shorter, in the primary look.
 */
import { markIcon } from './parts/markIcon'

export const IconInfoReadable = markIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  'M8 9h3m-3 4h8m-8 4h8',
  { look: 'text-primary' },
)
