/*
 * A circle with a tick, each a path of its own.
 */
import { markIcon } from './parts/markIcon'

export const IconCheckCircle = markIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'm7.8 12.3 2.9 2.9 5.5-5.9',
)
