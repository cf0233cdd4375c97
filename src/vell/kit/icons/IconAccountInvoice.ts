/*
 * A sheet with a cut corner and, in the primary colour, a yen sign on it.
 */
import { styleVariables } from '../css'
import { markIcon } from './parts/markIcon'

export const IconAccountInvoice = markIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  'm9.2 9.5 2.8 3.8 2.8-3.8M12 13.3V18m-2.5-4h5m-5 2h5',
  { patternColor: styleVariables.colorPrimary },
)
