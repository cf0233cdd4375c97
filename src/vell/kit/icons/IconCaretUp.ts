/*
 * A filled triangle pointing up, with 16 as its preset size.
 */
import { solidIcon } from './parts/solidIcon'

export const IconCaretUp = solidIcon('m7 14.5 5-5 5 5z', undefined, { size: 16 })
