/*
 * A filled order sheet with a clip line above and three lines of writing.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDashboardOrder = solidIcon(
  'M6 4h12a2 2 0 0 1 2 2v14a2 2 0 0 1-2 2H6a2 2 0 0 1-2-2V6a2 2 0 0 1 2-2zm3.5-2h5',
  'M8 9h8m-8 4.5h8M8 18h4',
  { size: 16, look: 'text-primary' },
)
