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
}
