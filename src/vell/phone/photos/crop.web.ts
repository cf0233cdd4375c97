import { cropImage } from '../imageTools/index.web'
import type { Photo } from './types'

/** A browser's file dialog cuts nothing: the middle of the photo is kept. */
export const crop = async (photo: Photo, width: number, height: number): Promise<Photo> => ({
  ...photo,
  ...(await cropImage(photo.uri, { width, height })),
})
