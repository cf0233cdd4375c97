/*
 * Fills a headset in the current colour; without a mark, `patternColor` changes nothing.
 */
import { solidIcon } from './parts/solidIcon'

export const IconServiceCircleFilled = solidIcon(
  'M3 11h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2H5a2 2 0 0 1-2-2zm18 0v5a2 2 0 0 1-2 2h-1a2 2 0 0 1-2-2v-3a2 2 0 0 1 2-2zM3 11a9 9 0 0 1 18 0 9 9 0 0 0-18 0zm9 11h5a4 4 0 0 0 4-4v-2 2a4 4 0 0 1-4 4z',
)
