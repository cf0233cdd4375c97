export interface Picture {
  uri: string
  /** In pixels, as the picture is shown. */
  width: number
  height: number
}

export interface PrintedText {
  text: string
  /** In pixels of the picture. */
  textSize: number
  color: string
  /** The left upper corner of the text's box, in pixels of the picture. */
  position: { x: number; y: number }
}

/** Light texts stay readable on snow, sky and white machines. */
export const shadow = { color: '#000000B3', reach: 0.15 }

export interface FitOptions {
  /** 0 to 100. */
  quality: number
  maxByteLength: number
}
