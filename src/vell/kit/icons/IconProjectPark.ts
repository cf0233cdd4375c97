/*
 * Draws a factory with a chimney, a saw-toothed roof and a row of three dots for windows.
 */
import { lineIcon } from './parts/lineIcon'

export const IconProjectPark = lineIcon(
  'M12 16h.04M16 16h.04M3 19a2 2 0 0 0 2 2h14a2 2 0 0 0 2-2V8.5a.5.5 0 0 0-.77-.42l-4.46 2.84a.5.5 0 0 1-.77-.42v-2a.5.5 0 0 0-.77-.42l-4.46 2.84A.5.5 0 0 1 9 10.5V5a2 2 0 0 0-2-2H5a2 2 0 0 0-2 2zm5-3h.04',
)
