/*
 * A plus of two strokes that cross at 12, 12.
 */
import { lineIcon } from './parts/lineIcon'

export const IconAdd = lineIcon('M5 12h14m-7-7v14')
