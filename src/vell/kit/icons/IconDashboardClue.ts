/*
 * A filled bulb; the base lines have no area, so they need a stroke.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDashboardClue = solidIcon(
  'M15 14c.2-1 .7-1.7 1.5-2.5 1-.9 1.5-2.2 1.5-3.5A6 6 0 0 0 6 8c0 1 .2 2.2 1.5 3.5.7.7 1.3 1.5 1.5 2.5zm-5.5 4.2h5m-4 3.8h3',
  undefined,
  { size: 16, look: 'text-primary' },
)
