import { dropCopy } from '../files'
import { jpegName } from '../files/names'
import { cropImage, fitImage } from '../imageTools'
import { middleOf } from '../imageTools/middle'
import { isBrowser } from '../platform'
import { launch } from './launch'
import type { Launch, Photo, PhotoFile, PhotoOptions, PickedPhotos, Settings } from './types'

export type { Photo, PhotoOptions, PickedPhotos } from './types'

/** A browser takes photos by its file dialog, which needs no permission. */
export const asksForCamera = !isBrowser

const defaults: Settings = {
  imageCount: 1,
  isCrop: false,
  CropW: 1,
  CropH: 1,
  compress: true,
  quality: 90,
  minimumCompressSize: 100,
  maxByteLength: 500_000,
  onReading: () => undefined,
}

/** Android's album lets the user crop to this shape, an iPhone's to squares only, a camera not at all: here the rest is cut. */
async function crop(photo: Photo, { CropW, CropH }: Settings): Promise<Photo> {
  const shape = { width: CropW, height: CropH }
  const { width, height } = middleOf(photo, shape)
  const hasShape = width > photo.width * 0.99 && height > photo.height * 0.99
  if (hasShape) return photo
  const middle = await cropImage(photo, shape)
  dropCopy(photo.uri)
  return { ...photo, ...middle, ...(photo.name && { name: jpegName(photo.name) }) }
}

async function finish({ size = Infinity, ...file }: PhotoFile, settings: Settings): Promise<Photo> {
  const { name } = file
  const photo = settings.isCrop ? await crop(file, settings) : file
  if (!settings.compress || size <= settings.minimumCompressSize * 1024) return photo
  const fitted = await fitImage(photo, settings).catch(() => undefined)
  // A picture that this device cannot read, such as another maker's format, goes as it is.
  if (!fitted) return photo
  dropCopy(photo.uri)
  const { uri, width, height } = fitted
  return { uri, width, height, ...(name && { name: jpegName(name) }) }
}

async function pick(options: PhotoOptions, open: (settings: Settings) => ReturnType<Launch>) {
  const settings = { ...defaults, ...options }
  const { files, others, broken } = await open(settings)
  const photos: Photo[] = []
  let unreadable = broken
  for (const file of files.slice(0, settings.imageCount)) {
    const photo = await finish(file, settings).catch(() => undefined)
    if (photo) photos.push(photo)
    else unreadable++
  }
  const surplus = Math.max(0, files.length - settings.imageCount)
  return { photos, others, broken: unreadable, surplus } satisfies PickedPhotos
}

export const pickPhotos = (options: PhotoOptions = {}) =>
  pick(options, (settings) => launch('album', settings))

/** One photo taken now. `shoot` takes the place of the phone's own camera, which is there where that one fails. */
export const takePhoto = (options: PhotoOptions = {}, shoot?: () => Promise<PhotoFile | undefined>) =>
  pick({ ...options, imageCount: 1 }, async (settings) => {
    const open = () => launch('camera', settings)
    if (!shoot) return open()
    return shoot().then((photo) => {
      settings.onReading()
      return { files: photo ? [photo] : [], others: 0, broken: 0 }
    }, open)
  })
