/*
 * Three bars on a purple tile, 8, 16 and 12 units high.
 */
import { tileIcon } from './parts/tileIcon'

export const IconCrmDashboard = tileIcon('purple', {
  solid:
    'M4 12h2a1 1 0 0 1 1 1v7H3v-7a1 1 0 0 1 1-1zm7-8h2a1 1 0 0 1 1 1v15h-4V5a1 1 0 0 1 1-1zm7 4h2a1 1 0 0 1 1 1v11h-4V9a1 1 0 0 1 1-1z',
})
