/*
 * An arrow pointing up, its head drawn before its shaft.
 */
import { lineIcon } from './parts/lineIcon'

export const IconArrowUp = lineIcon('m5 12 7-7 7 7m-7 7V5')
