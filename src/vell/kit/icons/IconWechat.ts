/*
 * Draws two white speech bubbles with green marks on a green disc: corners of 24 round the 48 tile
 * off completely.
 */
import { tileIcon } from './parts/tileIcon'

export const IconWechat = tileIcon(
  'green',
  {
    solid:
      'M9 3C5 3 2 5.7 2 9c0 1.7.8 3.1 2 4.2V16l2.4-1.4c.8.3 1.7.4 2.6.4 4 0 7-2.7 7-6s-3-6-7-6zm7.6 8c3 0 5.4 2 5.4 4.5 0 1.4-.8 2.6-2 3.4v2l-1.9-1.1c-.5.1-1 .2-1.5.2-3 0-5.4-2-5.4-4.5s2.4-4.5 5.4-4.5z',
    marks: 'M6.8 8h.04m4.36 0h.04m3.56 7h.04m3.56 0h.04m-7.14 1.6a4.9 4.9 0 0 1 4.6-6',
  },
  { corners: 24, size: 48 },
)
