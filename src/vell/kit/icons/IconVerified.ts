/*
 * Draws a tick on a wavy-edged badge, in the primary colour unless its user chooses another.
 */
import { solidIcon } from './parts/solidIcon'

export const IconVerified = solidIcon(
  'M3.85 8.62a4 4 0 0 1 4.78-4.77 4 4 0 0 1 6.74 0 4 4 0 0 1 4.78 4.78 4 4 0 0 1 0 6.74 4 4 0 0 1-4.77 4.78 4 4 0 0 1-6.75 0 4 4 0 0 1-4.78-4.77 4 4 0 0 1 0-6.76',
  'm8 12.3 2.7 2.7L16 9.2',
  { look: 'text-primary' },
)
