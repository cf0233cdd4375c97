/*
 * Draws a digger in outline: a rounded track, a cab and a jointed arm that ends in a bucket.
 */
import { lineIcon } from './parts/lineIcon'

export const IconDevice = lineIcon(
  'M4 17.4h8.4a1.9 1.9 0 0 1 0 3.8H4a1.9 1.9 0 0 1 0-3.8zm-1.8 0v-3.6a1 1 0 0 1 1-1H6V8a1 1 0 0 1 1-1h2.4a1 1 0 0 1 .9.55l2.7 5.3v4.5m-1-6.55L16.8 3l5 7.2m0 0v3.4a3 3 0 0 1-4.8.6z',
)
