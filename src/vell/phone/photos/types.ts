export interface Photo {
  uri: string
  /** In pixels. */
  width: number
  height: number
  name?: string
}

export interface PhotoOptions {
  /** How many photos may be chosen. */
  imageCount?: number
  /** Lets the user cut the photo to the proportions of `CropW` and `CropH`. */
  isCrop?: boolean
  CropW?: number
  CropH?: number
  /** Photos over `minimumCompressSize` KB are made smaller, down to `maxByteLength` bytes. */
  compress?: boolean
  quality?: number
  minimumCompressSize?: number
  maxByteLength?: number
  /** The form will lie open before the photos that were chosen for it have come. */
  onChoose?: () => void
}

/** What the user has chosen: none when he backs out. */
export interface PickedPhotos {
  photos: Photo[]
  /** How many of the chosen files were left out, since there were too many, they were no pictures, or unreadable. */
  surplus: number
  others: number
  broken: number
}

export type Settings = Required<PhotoOptions>

/** As it was chosen; `size` in bytes. */
export type PhotoFile = Photo & { size?: number }

export type Launch = (
  source: 'album' | 'camera',
  settings: Settings,
) => Promise<{ files: PhotoFile[]; others: number; broken: number }>
