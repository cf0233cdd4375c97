/*
 * Draws an arrow that points left, its shaft curling back underneath.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuReturn = tileIcon('teal', { lines: 'm8.5 14-5-5 5-5m-5 5h11a5.7 5.7 0 0 1 0 11.4H10' })
