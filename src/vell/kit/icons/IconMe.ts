/*
 * Draws a round head above an open arc for the shoulders.
 */
import { lineIcon } from './parts/lineIcon'

export const IconMe = lineIcon('M12 3a5 5 0 1 0 0 10 5 5 0 1 0 0-10zm8 18a8 8 0 0 0-16 0')
