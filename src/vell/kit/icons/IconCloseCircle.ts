/*
 * A cross in a circle, both in a single path.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCloseCircle = lineIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20zm3 7-6 6m0-6 6 6')
