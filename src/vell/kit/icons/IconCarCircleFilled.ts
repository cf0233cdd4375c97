/*
 * A lorry on a disc: box, cab and two wheels in one filled path, on a canvas of 20 units.
 */
import { discIcon } from './parts/discIcon'

export const IconCarCircleFilled = discIcon(
  { canvas: 20, radius: 10 },
  {
    fill: 'M4.8 6h5.4a.8.8 0 0 1 .8.8V13H4.8a.8.8 0 0 1-.8-.8V6.8a.8.8 0 0 1 .8-.8zm7 2h2.3a.8.8 0 0 1 .65.33l1.1 1.55a1 1 0 0 1 .15.46v1.86a.8.8 0 0 1-.8.8h-3.4zm-4.9 4.1a1.5 1.5 0 1 0 0 3 1.5 1.5 0 1 0 0-3zm6.5 0a1.5 1.5 0 1 0 0 3 1.5 1.5 0 1 0 0-3z',
  },
)
