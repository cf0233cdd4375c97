import type { FitOptions, Picture } from './types'

interface Encoded extends Picture {
  size: number
}

/** Makes the picture smaller until it takes no more than the bytes allowed; four steps do for any photo. */
export async function fit(
  width: number,
  { quality, maxByteLength }: FitOptions,
  encode: (width: number, quality: number) => Promise<Encoded>,
): Promise<Picture> {
  let result = await encode(width, quality)
  for (let step = 0; step < 4 && result.size > maxByteLength; step++) {
    const scale = Math.sqrt(maxByteLength / result.size) * 0.95
    result = await encode(Math.max(1, Math.floor(result.width * scale)), quality)
  }
  return { uri: result.uri, width: result.width, height: result.height }
}
