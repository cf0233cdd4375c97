import { PixelRatio } from 'react-native'
import { measureText, printTexts, type Picture } from '@/phone/imageTools'

/** The corner: bit 0 is the bottom edge, bit 1 the right one. */
export const GRAVITY = { LEFT_TOP: 0, LEFT_BOTTOM: 1, RIGHT_TOP: 2, RIGHT_BOTTOM: 3 } as const

/** Sizes are in pixels of the photo. */
type StampLine = {
  text: string
  textSize: number
  color: string
  /** Space above the line. */
  top?: number
}

type Stamp = {
  file: Picture
  texts: StampLine[]
  gravity?: (typeof GRAVITY)[keyof typeof GRAVITY]
  /** The side on which the lines stand flush. */
  contentGravity?: 'left' | 'right'
  /** From the two edges of the corner. */
  padding?: number
}

const QUALITY = 30

/** Prints lines of text into a corner of the photo; gives the address of the smaller copy. */
export async function addWatermark(stamp: Stamp) {
  const { file, texts, gravity = GRAVITY.LEFT_TOP, contentGravity = 'left' } = stamp
  const { padding = 16 * PixelRatio.get() } = stamp
  const sizes = await Promise.all(texts.map(({ text, textSize }) => measureText(text, textSize)))
  const lines = texts.map((line, index) => ({ top: 0, width: 0, height: 0, ...line, ...sizes[index] }))
  const width = Math.max(...lines.map((line) => line.width))
  const height = lines.reduce((sum, line, index) => sum + line.height + (index ? line.top : 0), 0)

  const isAtBottom = (gravity & 1) === 1
  const isAtRight = (gravity & 2) === 2
  const left = isAtRight ? file.width - width - padding : padding
  let edge = isAtBottom ? file.height - padding - height - (lines[0]?.top ?? 0) : padding
  const printed = lines.map((line) => {
    const position = {
      x: contentGravity === 'left' ? left : left + width - line.width,
      y: edge + line.top,
    }
    edge = position.y + line.height
    return { text: line.text, textSize: line.textSize, color: line.color, position }
  })
  return printTexts(file, printed, QUALITY)
}
