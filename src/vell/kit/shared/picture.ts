import type { ImageSourcePropType } from 'react-native'

export const defaultPicture: ImageSourcePropType = require('./default.png')

/** An uploaded file or an address; `presignedUrl` is the one that can be shown. */
export type PictureRecord = { presignedUrl?: string | null; url?: string | null; uri?: string | null }
export type PictureSource = PictureRecord | ImageSourcePropType | string | null

/** In a browser a picture of the app is an object too: one that tells its address as its text. */
export const isPictureRecord = (source: PictureSource | undefined): source is PictureRecord =>
  typeof source === 'object' &&
  source !== null &&
  !Array.isArray(source) &&
  !Object.hasOwn(source, 'toString')

export function addressOf(source: PictureRecord | string) {
  if (typeof source === 'string') return source
  // Records come from the server: only a text can be an address.
  const isAddress = (value?: string | null) => typeof value === 'string' && value !== ''
  return [source.presignedUrl, source.url, source.uri].find(isAddress) ?? undefined
}
