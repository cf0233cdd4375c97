/*
 * Draws a scan frame and its line on a disc that fills the canvas.
 */
import { discIcon } from './parts/discIcon'

export const IconScannerCircleFilled = discIcon(
  { canvas: 48, radius: 24 },
  {
    lines:
      'M13 19v-4a2 2 0 0 1 2-2h4m10 0h4a2 2 0 0 1 2 2v4m0 10v4a2 2 0 0 1-2 2h-4m-10 0h-4a2 2 0 0 1-2-2v-4m0-5h22',
    width: 2.5,
  },
)
