/*
 * A circle around an arrow that turns back to the left, in the primary colour.
 */
import { styleVariables } from '../css'
import { markIcon } from './parts/markIcon'

export const IconAccountRefund = markIcon(
  'M12 2a10 10 0 1 0 0 20 10 10 0 1 0 0-20z',
  'M8 10.5h6a2.7 2.7 0 0 1 0 5.4h-3.5m0-7.9L8 10.5l2.5 2.5',
  { patternColor: styleVariables.colorPrimary },
)
