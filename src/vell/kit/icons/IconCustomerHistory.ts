/*
 * A clock whose rim ends in an arrow that turns back.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCustomerHistory = lineIcon(
  'M3 12a9 9 0 1 0 9-9 9.8 9.8 0 0 0-6.74 2.74L3 8m0-5v5h5m4-1v5l4 2',
)
