/*
 * Draws an identity card with a portrait on the left and two lines on the right.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProfile = lineIcon(
  'M13 19a4 4 0 0 0-8 0m11-9h2m-2 4h2M9 9a3 3 0 1 0 0 6 3 3 0 1 0 0-6zM4 5h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2z',
)
