/*
 * An empty circle of two half arcs, since one arc cannot close.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCircle = lineIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z')
