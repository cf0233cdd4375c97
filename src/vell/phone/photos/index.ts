import type { ImagePickerOptions, ImagePickerResult } from 'expo-image-picker'
import { fitImage } from '../imageTools'
import { isBrowser } from '../platform'
import { crop } from './crop'
import type { Photo, PhotoOptions } from './types'

export type * from './types'

/** A browser takes photos by its file dialog, which needs no permission. */
export const asksForCamera = !isBrowser

const defaults = {
  imageCount: 1,
  isCrop: false,
  CropW: 1,
  CropH: 1,
  compress: true,
  quality: 90,
  minimumCompressSize: 100,
  maxByteLength: 500_000,
}

const given = (options: PhotoOptions) => ({ ...defaults, ...options })

const settings = ({ isCrop, CropW, CropH, imageCount }: typeof defaults): ImagePickerOptions => ({
  mediaTypes: ['images'],
  allowsEditing: isCrop,
  aspect: [CropW, CropH],
  // A photo can only be cut when it is picked alone.
  allowsMultipleSelection: !isCrop && imageCount > 1,
  selectionLimit: imageCount,
  orderedSelection: true,
})

async function finish(result: ImagePickerResult, options: typeof defaults) {
  const photos: Photo[] = []
  for (const asset of result.assets?.slice(0, options.imageCount) ?? []) {
    const photo = options.isCrop ? await crop(asset, options.CropW, options.CropH) : asset
    const isLarge = (asset.fileSize ?? Infinity) > options.minimumCompressSize * 1024
    // A picture that this device cannot read, such as another maker's format, goes as it is.
    const small = options.compress && isLarge ? await fitImage(photo, options).catch(() => photo) : photo
    const { uri, width, height } = small
    photos.push({ uri, width, height, ...(asset.fileName && { name: asset.fileName }) })
  }
  return photos
}

/** Photos from the album; none when the user backs out. */
export async function pickPhotos(options: PhotoOptions = {}) {
  const { launchImageLibraryAsync } = await import('expo-image-picker')
  const all = given(options)
  return finish(await launchImageLibraryAsync(settings(all)), all)
}

/** One photo taken now, in a list; none when the user backs out. */
export async function takePhoto(options: PhotoOptions = {}) {
  const { launchCameraAsync } = await import('expo-image-picker')
  const all = { ...given(options), imageCount: 1 }
  return finish(await launchCameraAsync(settings(all)), all)
}
