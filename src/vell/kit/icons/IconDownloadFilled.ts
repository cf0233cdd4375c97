/*
 * Gives a disc as the first path and a down arrow as the second.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDownloadFilled = solidIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'M12 7v8.6m-3.6-3.4 3.6 3.6 3.6-3.6',
)
