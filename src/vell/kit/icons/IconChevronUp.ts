/*
 * A chevron pointing up, with its tip at 10, 7.5.
 */
import { chevronIcon } from './parts/chevronIcon'

export const IconChevronUp = chevronIcon('m5 12.5 5-5 5 5')
