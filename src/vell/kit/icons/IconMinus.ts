/*
 * Draws one horizontal stroke from x = 5 to 19, centred on 12.
 */
import { lineIcon } from './parts/lineIcon'

export const IconMinus = lineIcon('M5 12h14')
