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
  /**
   * The photos that were chosen are being read, which may take a while: the caller covers the form, which would lie open. On
   * phones it is called as the album opens, since that tells nobody when it closes.
   */
  onReading?: () => void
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
