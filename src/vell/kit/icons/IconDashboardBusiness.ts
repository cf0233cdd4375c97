/*
 * A filled sheet with three lines, the first short; small and in the primary colour.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDashboardBusiness = solidIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  'M8 9h4m-4 5h8m-8 4h8',
  { size: 16, look: 'text-primary' },
)
