import { oneByOne } from '../oneByOne'
import { fit, longestSide } from './fit'
import { middleOf } from './middle'
import { shadow, type FitOptions, type Picture, type PrintedText } from './types'
import { unpack } from './unpack'

export type * from './types'

const font = (textSize: number) => `${textSize}px system-ui, sans-serif`

interface Drawing {
  quality: number
  width?: number
  /** Keeps the middle of the picture at these proportions. */
  crop?: { width: number; height: number }
  finish?: (pen: CanvasRenderingContext2D) => void
}

async function draw(source: ImageBitmap, { quality, width, crop, finish }: Drawing) {
  const cut = middleOf(source, crop ?? source)
  const canvas = document.createElement('canvas')
  canvas.width = Math.round(width ?? cut.width)
  canvas.height = Math.round((canvas.width * cut.height) / cut.width)
  const pen = canvas.getContext('2d')
  if (!pen) throw new Error('无法处理图片')

  pen.fillStyle = '#fff' // JPEG has no transparency and would turn it black
  pen.fillRect(0, 0, canvas.width, canvas.height)
  const left = (source.width - cut.width) / 2
  const top = (source.height - cut.height) / 2
  pen.drawImage(source, left, top, cut.width, cut.height, 0, 0, canvas.width, canvas.height)
  finish?.(pen)

  const file = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', quality / 100),
  )
  const size = { width: canvas.width, height: canvas.height }
  canvas.width = 0 // Safari keeps its memory for long, and draws no more once all take too much
  if (!file) throw new Error('无法处理图片')
  return { uri: URL.createObjectURL(file), ...size, size: file.size }
}

/** Callers hand over many photos at once, and the browser ends a page that holds them all unpacked. */
const queue = oneByOne()

/** Unpacks the picture for as long as it is used. */
async function unpacked<Result>(
  picture: Picture,
  longest: number,
  use: (source: ImageBitmap) => Promise<Result>,
) {
  const file = await (await fetch(picture.uri)).blob()
  return queue(async () => {
    const source = await unpack(file, picture, longest)
    return use(source).finally(() => source.close())
  })
}

export const fitImage = (picture: Picture, options: FitOptions) =>
  unpacked(picture, longestSide(picture), (source) =>
    fit(source.width, options, (width, quality) => draw(source, { quality, width })),
  )

/** Keeps the middle of the picture at these proportions. */
export async function cropImage(picture: Picture, crop: { width: number; height: number }): Promise<Picture> {
  const drawing = { quality: 100, crop }
  const { uri, width, height } = await unpacked(picture, longestSide(picture), (source) =>
    draw(source, drawing),
  )
  return { uri, width, height }
}

export async function measureText(text: string, textSize: number) {
  const pen = document.createElement('canvas').getContext('2d')
  if (!pen) throw new Error('无法处理图片')
  pen.font = font(textSize)
  const { width, fontBoundingBoxAscent, fontBoundingBoxDescent } = pen.measureText(text)
  return { width, height: fontBoundingBoxAscent + fontBoundingBoxDescent }
}

/** A copy with the texts printed into it. */
export async function printTexts(picture: Picture, texts: PrintedText[], quality = 100) {
  const finish = (pen: CanvasRenderingContext2D) =>
    texts.forEach(({ text, textSize, color, position }) => {
      pen.font = font(textSize)
      pen.fillStyle = color
      pen.shadowColor = shadow.color
      pen.shadowBlur = shadow.reach * textSize
      pen.fillText(text, position.x, position.y + pen.measureText(text).fontBoundingBoxAscent)
    })
  return (await unpacked(picture, Infinity, (source) => draw(source, { quality, finish }))).uri
}
