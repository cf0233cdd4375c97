/*
 * A shopping cart: handle and basket in one line, then two wheels of radius 2.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCart = lineIcon(
  'm2.05 2.05 1.1-.03a1 1 0 0 1 1 .82l2.7 14.34a1 1 0 0 0 .98.82H18M4.56 5H21a1 1 0 0 1 .98 1.2l-1.03 6.23A2 2 0 0 1 18.96 14H6.25M18 18a2 2 0 1 0 0 4 2 2 0 1 0 0-4zM8 18a2 2 0 1 0 0 4 2 2 0 1 0 0-4z',
)
