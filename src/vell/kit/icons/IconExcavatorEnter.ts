/*
 * Draws a digger with a down arrow at its top left; the arm and arrow are `lines`, the rest is
 * `solid`.
 */
import { tileIcon } from './parts/tileIcon'

export const IconExcavatorEnter = tileIcon('blue', {
  solid:
    'M7.12 19.42h8.45a1.4 1.4 0 0 1 0 2.81H7.12a1.4 1.4 0 0 1 0-2.81zm-1.06-2.64v-2.12a.9.9 0 0 1 .88-.88h2.64V9.56a.9.9 0 0 1 .88-.88h2.3a.9.9 0 0 1 .78.48l2.56 4.93v2.64zm16.64-4.4v2.99a2.64 2.64 0 0 1-4.23.53z',
  lines: 'm15.4 12.38 3.16-6.16 4.14 6.16M3 1.4v7M.6 6 3 8.4 5.4 6',
})
