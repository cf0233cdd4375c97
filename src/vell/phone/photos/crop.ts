import type { Photo } from './types'

/** The phone's own picker has let the user cut the photo. */
export const crop = async (photo: Photo, _width: number, _height: number) => photo
