/*
 * Draws a white speech bubble with two blue dots, and a white plus, on a blue disc.
 */
import { tileIcon } from './parts/tileIcon'

export const IconWechatWork = tileIcon(
  'blue',
  {
    solid: 'M9 3C5 3 2 5.7 2 9c0 1.7.8 3.1 2 4.2V16l2.4-1.4c.8.3 1.7.4 2.6.4 4 0 7-2.7 7-6s-3-6-7-6z',
    lines: 'M17.5 14v6m-3-3h6',
    marks: 'M6.8 8h.04m4.36 0h.04',
  },
  { corners: 24, size: 48 },
)
