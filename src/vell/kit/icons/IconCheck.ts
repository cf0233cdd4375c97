/*
 * A tick, drawn from its upper right end to the left.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCheck = lineIcon('M20 6 9 17l-5-5')
