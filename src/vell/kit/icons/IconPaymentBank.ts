/*
 * Draws a bank card with a stripe across it and a short line below.
 */
import { tileIcon } from './parts/tileIcon'

export const IconPaymentBank = tileIcon(
  'blue',
  {
    solid: 'M4 5h16a2 2 0 0 1 2 2v10a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V7a2 2 0 0 1 2-2z',
    marks: 'M2 10h20M6 15h4',
  },
  { size: 24 },
)
