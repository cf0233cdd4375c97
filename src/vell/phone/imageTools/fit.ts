import { dropCopy } from '../files'
import type { FitOptions, Picture } from './types'

interface Encoded extends Picture {
  size: number
}

/**
 * Pixels of the longer side. A photo that has more than 2560 never fits into what may be stored, but a contract in one
 * long picture does, and with fewer nobody could read it.
 */
export const longestSide = ({ width, height }: Pick<Picture, 'width' | 'height'>) =>
  Math.max(width, height) > 3 * Math.min(width, height) ? 4096 : 2560

/** Makes the picture smaller until it takes no more than the bytes allowed; four steps do for any photo. */
export async function fit(
  width: number,
  { quality, maxByteLength }: FitOptions,
  encode: (width: number, quality: number) => Promise<Encoded>,
): Promise<Picture> {
  let result = await encode(width, quality)
  for (let step = 0; step < 4 && result.size > maxByteLength; step++) {
    const scale = Math.sqrt(maxByteLength / result.size) * 0.95
    dropCopy(result.uri)
    result = await encode(Math.max(1, Math.floor(result.width * scale)), quality)
  }
  return { uri: result.uri, width: result.width, height: result.height }
}
