/*
 * A chevron pointing right, with its tip at 12.5, 10.
 */
import { chevronIcon } from './parts/chevronIcon'

export const IconChevronRight = chevronIcon('m7.5 5 5 5-5 5')
