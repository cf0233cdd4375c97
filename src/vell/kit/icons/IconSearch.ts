/*
 * Draws a magnifying glass: a circle of radius 8 and its handle.
 */
import { lineIcon } from './parts/lineIcon'

export const IconSearch = lineIcon('m21 21-4.34-4.34M11 3a8 8 0 1 0 0 16 8 8 0 1 0 0-16z')
