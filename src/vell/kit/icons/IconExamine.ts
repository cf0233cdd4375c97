/*
 * Draws a rubber stamp with a knobbed handle, a base and a line beneath it.
 */
import { lineIcon } from './parts/lineIcon'

export const IconExamine = lineIcon(
  'M14 13V8.5C14 7 15 7 15 5a3 3 0 0 0-6 0c0 2 1 2 1 3.5V13m10 2.5a2.5 2.5 0 0 0-2.5-2.5h-11A2.5 2.5 0 0 0 4 15.5V17a1 1 0 0 0 1 1h14a1 1 0 0 0 1-1zM5 22h14',
)
