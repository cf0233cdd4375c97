/*
 * A chevron pointing down, with its tip at 10, 12.5.
 */
import { chevronIcon } from './parts/chevronIcon'

export const IconChevronDown = chevronIcon('m5 7.5 5 5 5-5')
