/*
 * Draws two equal right-pointing chevrons, the second 7 units to the right.
 */
import { lineIcon } from './parts/lineIcon'

export const IconDoubleChevronRight = lineIcon('m6 17 5-5-5-5m7 10 5-5-5-5')
