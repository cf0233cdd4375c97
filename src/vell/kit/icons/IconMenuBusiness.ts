/*
 * Draws a page as the solid, with a short text line and a handwritten squiggle as marks.
 */
import { tileIcon } from './parts/tileIcon'

export const IconMenuBusiness = tileIcon('purple', {
  solid:
    'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  marks: 'M8 8h5m-5.5 8.4c1.4-3.6 3-4 2.8-1.6-.2 2.2 1 2 1.9.7.6-.9 1.2-.4 1.5.1.5.7 1.3.8 2.3.3',
})
