/*
 * Draws a crown with three points above a base line; `undefined` skips the second path so that the
 * options stay third.
 */
import { solidIcon } from './parts/solidIcon'

export const IconKeyCustomer = solidIcon(
  'M11.56 3.27a.5.5 0 0 1 .88 0l2.95 5.6a1 1 0 0 0 1.52.3l4.27-3.67a.5.5 0 0 1 .8.52l-2.83 10.25a1 1 0 0 1-.96.73H5.81a1 1 0 0 1-.96-.73L2.02 6.02a.5.5 0 0 1 .8-.52l4.27 3.66a1 1 0 0 0 1.52-.29zM5 21h14',
  undefined,
  { look: 'text-warning' },
)
