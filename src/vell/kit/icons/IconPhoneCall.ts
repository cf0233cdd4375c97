/*
 * Draws a telephone receiver with two sound waves, arcs of radius 9 and 5 around the same centre,
 * (13, 11).
 */
import { lineIcon } from './parts/lineIcon'

export const IconPhoneCall = lineIcon(
  'M13 2a9 9 0 0 1 9 9m-9-5a5 5 0 0 1 5 5m-4.17 5.57a1 1 0 0 0 1.22-.3l.35-.47A2 2 0 0 1 17 15h3a2 2 0 0 1 2 2v3a2 2 0 0 1-2 2A18 18 0 0 1 2 4a2 2 0 0 1 2-2h3a2 2 0 0 1 2 2v3a2 2 0 0 1-.8 1.6l-.47.35a1 1 0 0 0-.29 1.23 14 14 0 0 0 6.4 6.39',
)
