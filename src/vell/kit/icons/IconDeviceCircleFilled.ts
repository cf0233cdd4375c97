/*
 * Draws a digger as one path of four subpaths: track, body, bucket and arm.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDeviceCircleFilled = solidIcon(
  'M4 18.2h9.6a1.6 1.6 0 0 1 0 3.2H4a1.6 1.6 0 0 1 0-3.2zm-1.2-3v-2.4a1 1 0 0 1 1-1h3V7a1 1 0 0 1 1-1h2.6a1 1 0 0 1 .9.55l2.9 5.6v3zm18.9-5v3.4a3 3 0 0 1-4.8.6zm-9.1 0 4.4-7 4.7 7-4.7-7z',
)
