/*
 * A tick, 1.6 wide, on a disc of radius 10.8.
 */
import { discIcon } from './parts/discIcon'

export const IconCheckCircleFilled = discIcon(
  { canvas: 24, radius: 10.8 },
  { lines: 'm7.8 12.3 2.9 2.9 5.5-5.9', width: 1.6 },
)
