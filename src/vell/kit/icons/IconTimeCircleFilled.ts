/*
 * Draws clock hands on a filled disc, whose colour decides theirs.
 */
import { solidIcon } from './parts/solidIcon'

export const IconTimeCircleFilled = solidIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z', 'M12 6.5V12l3.5 2')
