/*
 * Fills a lightning bolt, in the warning colour unless its user gives a colour or style.
 */
import { solidIcon } from './parts/solidIcon'

export const IconTakeOrder = solidIcon(
  'M15.91 4a1.5 1.5 0 0 0-2.47-1.56l-9 9A1.5 1.5 0 0 0 5.5 14h4a.5.5 0 0 1 .47.67L8.1 20a1.5 1.5 0 0 0 2.47 1.56l9-9A1.5 1.5 0 0 0 18.5 10h-4a.5.5 0 0 1-.47-.67z',
  undefined,
  { look: 'text-warning' },
)
