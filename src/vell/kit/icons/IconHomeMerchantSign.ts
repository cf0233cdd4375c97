/*
 * Draws a shop front, with the scalloped edge of its awning and a door line as marks.
 */
import { tileIcon } from './parts/tileIcon'

export const IconHomeMerchantSign = tileIcon(
  'purple',
  {
    solid: 'M4 21V11L3 7.5 5.5 3h13L21 7.5 20 11v10z',
    marks: 'M3 8.2c1 2.6 5 2.6 6 0 1 2.6 5 2.6 6 0 1 2.6 5 2.6 6 0M12 21v-5',
  },
  { corners: 24, size: 40 },
)
