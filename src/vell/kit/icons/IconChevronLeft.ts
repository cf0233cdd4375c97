/*
 * A chevron pointing left, with its tip at 7.5, 10.
 */
import { chevronIcon } from './parts/chevronIcon'

export const IconChevronLeft = chevronIcon('m12.5 5-5 5 5 5')
