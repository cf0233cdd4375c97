/*
 * A filled tower with a lower annex; three short lines mark its floors.
 */
import { solidIcon } from './parts/solidIcon'

export const IconDashboardProject = solidIcon(
  'M5 21V5a2 2 0 0 1 2-2h7a2 2 0 0 1 2 2v16zm11-11h2a2 2 0 0 1 2 2v9h-4z',
  'M9 8h3m-3 4h3m-3 4h3',
  { size: 16, look: 'text-primary' },
)
