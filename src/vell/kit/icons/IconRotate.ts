/*
 * Draws a clockwise arrow that runs most of the way round a circle.
 */
import { lineIcon } from './parts/lineIcon'

export const IconRotate = lineIcon('M21 12a9 9 0 1 1-9-9c2.52 0 4.93 1 6.74 2.74L21 8m0-5v5h-5')
