/*
 * Draws a tower crane from lines alone, with a hook below its jib.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuProject = tileIcon('orange', {
  lines: 'M6 21h6m-3 0V3L3 9h18M9 3l10 6m-2 0v4a2 2 0 1 1-2 2',
})
