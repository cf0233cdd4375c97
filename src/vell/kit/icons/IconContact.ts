/*
 * A contact card with two rings and a person on it.
 */
import { lineIcon } from './parts/lineIcon'

export const IconContact = lineIcon(
  'M16 2v2m1.92 17a6 6 0 1 0-12 0M8 2v2m4 3a4 4 0 1 0 0 8 4 4 0 1 0 0-8zM5 3h14a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2V5a2 2 0 0 1 2-2z',
)
