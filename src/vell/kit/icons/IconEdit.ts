/*
 * Draws a pen across the top right corner of a square, whose outline stays open there.
 */
import { lineIcon } from './parts/lineIcon'

export const IconEdit = lineIcon(
  'M12 3H5a2 2 0 0 0-2 2v14a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2v-7m-2.62-9.37a1 1 0 0 1 3 3l-9.02 9a2 2 0 0 1-.85.51l-2.87.84a.5.5 0 0 1-.62-.62l.84-2.87a2 2 0 0 1 .5-.85z',
)
