/*
 * Draws a violet map pin with a tall building and a lower one beside it.
 */
import { mapPin } from './parts/mapPin'

export const IconProjectHighlightMarker = mapPin(
  '#5548CC',
  'M13.5 29V15.5A1.5 1.5 0 0 1 15 14h6a1.5 1.5 0 0 1 1.5 1.5V29zM24 19h3a1.5 1.5 0 0 1 1.5 1.5V29H24z',
)
