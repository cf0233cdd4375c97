/*
 * A calendar sheet with two rings and a line under its head.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCalendar = lineIcon(
  'M8 2v3m8-3v3M5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2zM3 9h18',
)
