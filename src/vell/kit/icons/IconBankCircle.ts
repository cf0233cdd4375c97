/*
 * A bank on a red tile: solid roof, four columns and a floor line.
 */
import { tileIcon } from './parts/tileIcon'

export const IconBankCircle = tileIcon(
  'red',
  {
    solid: 'M11.12 2.2a2 2 0 0 1 1.76 0l7.84 3.85a.5.5 0 0 1-.22.95h-17a.5.5 0 0 1-.22-.95z',
    lines: 'M3 21h18M6 17v-6m4 6v-6m4 6v-6m4 6v-6',
  },
  { corners: 24, size: 24 },
)
