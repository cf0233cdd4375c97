/*
 * A plain disc of radius 10, without marks on it.
 */
import { solidIcon } from './parts/solidIcon'

export const IconCircleFilled = solidIcon('M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z')
