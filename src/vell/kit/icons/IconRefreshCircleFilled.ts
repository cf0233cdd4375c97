/*
 * Draws two arrows that chase each other around (28, 28), on a disc with a white ground.
 */
import { discIcon } from './parts/discIcon'

export const IconRefreshCircleFilled = discIcon(
  { canvas: 56, radius: 20, ground: '#FFF' },
  {
    lines:
      'M19.75 28A8.25 8.25 0 0 1 28 19.75a9 9 0 0 1 6.18 2.51l2.08 2.08m0-4.59v4.59h-4.59M36.26 28A8.25 8.25 0 0 1 28 36.26a9 9 0 0 1-6.18-2.52l-2.07-2.07m4.59 0h-4.59v4.59',
    width: 2,
  },
)
