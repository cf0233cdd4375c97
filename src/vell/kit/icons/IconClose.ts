/*
 * A cross of two diagonals that meet at 12, 12.
 */
import { lineIcon } from './parts/lineIcon'

export const IconClose = lineIcon('M18 6 6 18M6 6l12 12')
