/*
 * Gives a disc as the first path and a dotted letter i as the second.
 */
import { solidIcon } from './parts/solidIcon'

export const IconInfoCircleFilled = solidIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'M12 16.5v-5m0-3.7h.04',
)
