/*
 * Joins a head, shoulders and a small magnifying glass into one path.
 */
import { solidIcon } from './parts/solidIcon'

export const IconLeadsCircleFilled = solidIcon(
  'M10 3a5 5 0 1 0 0 10 5 5 0 1 0 0-10zM2 21a8 8 0 0 1 8-7.6c.9 0 1.2.1 1.2.1a6 6 0 0 0 .6 7.5zm15-6a2.4 2.4 0 1 0 0 4.8 2.4 2.4 0 1 0 0-4.8zm2 4.4 2 2',
)
