/*
 * A filled triangle pointing down, with 16 as its preset size.
 */
import { solidIcon } from './parts/solidIcon'

export const IconCaretDown = solidIcon('m7 9.5 5 5 5-5z', undefined, { size: 16 })
