/*
 * Draws a page in the danger look with the letters P, D and F on it, drawn as paths and so
 * independent of fonts.
 */
import { solidIcon } from './parts/solidIcon'

export const IconPdf = solidIcon(
  'M6 22a2 2 0 0 1-2-2V4a2 2 0 0 1 2-2h8a2.4 2.4 0 0 1 1.7.7l3.6 3.6A2.4 2.4 0 0 1 20 8v12a2 2 0 0 1-2 2z',
  'M7.3 17.2v-4.6h1.2a1.3 1.3 0 0 1 0 2.6H7.3m4-2.6v4.6h.5a1.5 1.5 0 0 0 1.5-1.5v-1.6a1.5 1.5 0 0 0-1.5-1.5zm4.1 4.6v-4.6h2m-2 2.3h1.5',
  { look: 'text-danger' },
)
