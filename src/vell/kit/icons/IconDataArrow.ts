/*
 * A filled block arrow pointing up, with 16 as its preset size.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDataArrow = solidIcon('m12 4.5-6.5 7h4v8h5v-8h4z', undefined, { size: 16 })
