/*
 * Draws two road edges that converge upwards, with three dashes between them.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProjectRoad = lineIcon('M4 19 8 5m8 0 4 14M12 8V6m0 7v-2m0 7v-2')
