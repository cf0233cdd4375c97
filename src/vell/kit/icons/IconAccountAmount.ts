/*
 * A wallet, with the flap and its dot in the primary colour.
 */
import { styleVariables } from '../css'
import { markIcon } from './parts/markIcon'

export const IconAccountAmount = markIcon(
  'M19 7V4a1 1 0 0 0-1-1H5a2 2 0 0 0 0 4h15a1 1 0 0 1 1 1v11a1 1 0 0 1-1 1H5a2 2 0 0 1-2-2V5',
  'M16.5 13.5h.04M21 11h-4.5a2.5 2.5 0 0 0 0 5H21',
  { patternColor: styleVariables.colorPrimary },
)
