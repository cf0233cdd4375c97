/*
 * Draws the same page as `IconInfoReadable`, with a check mark instead of the text lines.
 */
import { markIcon } from './parts/markIcon'

export const IconInfoReaded = markIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  'm8.3 13.3 2.6 2.6 4.8-5.2',
  { look: 'text-primary' },
)
