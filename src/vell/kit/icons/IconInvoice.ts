/*
 * Draws a receipt with a zigzag lower edge and a Y-shaped sign with one bar.
 */
import { lineIcon } from './parts/lineIcon'

export const IconInvoice = lineIcon(
  'M5 21V5a2 2 0 0 1 2-2h10a2 2 0 0 1 2 2v16l-3-2-2 2-2-2-2 2-2-2zm4-9h6M9 7l3 4.5M15 7l-3 4.5V16',
)
