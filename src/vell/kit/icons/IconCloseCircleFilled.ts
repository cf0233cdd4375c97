/*
 * A cross on a filled disc, as a path of its own.
 */
import { solidIcon } from './parts/solidIcon'

export const IconCloseCircleFilled = solidIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'm15 9-6 6m0-6 6 6',
)
