/*
 * Draws an exclamation mark in a circle; `patternColor` colours the mark alone.
 */
import { markIcon } from './parts/markIcon'

export const IconWarningCircle = markIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z', 'M12 7.5v5m0 3.7h.04')
