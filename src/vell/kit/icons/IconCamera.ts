/*
 * A camera body with a raised top and a lens of radius 3 around 12, 13.
 */
import { lineIcon } from './parts/lineIcon'

export const IconCamera = lineIcon(
  'M14 4a2 2 0 0 1 1.76 1.05l.48.9A2 2 0 0 0 18 7h2a2 2 0 0 1 2 2v9a2 2 0 0 1-2 2H4a2 2 0 0 1-2-2V9a2 2 0 0 1 2-2h2a2 2 0 0 0 1.76-1.05l.49-.9A2 2 0 0 1 10 4zm-2 6a3 3 0 1 0 0 6 3 3 0 1 0 0-6z',
)
