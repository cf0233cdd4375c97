/*
 * Draws an upright torch, with a line across its head and a short stroke for the switch.
 */
import { lineIcon } from './parts/lineIcon'

export const IconFlashlight = lineIcon(
  'M12 13v1m5-12a1 1 0 0 1 1 1v4a3 3 0 0 1-.6 1.8l-.6.8A4 4 0 0 0 16 12v8a2 2 0 0 1-2 2h-4a2 2 0 0 1-2-2v-8a4 4 0 0 0-.8-2.4l-.6-.8A3 3 0 0 1 6 7V3a1 1 0 0 1 1-1zM6 6h12',
)
