/*
 * Two filled people, the rear one drawn only where the front leaves room.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDashboardCustomer = solidIcon(
  'M9 3.5a4 4 0 1 0 0 8 4 4 0 1 0 0-8zm-7 17a7 7 0 0 1 14 0zM17 5a3.5 3.5 0 0 1 0 6.5m5 9h-2a9 9 0 0 0-2-5.5 7 7 0 0 1 4 5.5z',
  undefined,
  { size: 16, look: 'text-primary' },
)
