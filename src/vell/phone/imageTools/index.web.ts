import { dropCopy } from '../files'
import { fit } from './fit'
import { middleOf } from './middle'
import { shadow, type FitOptions, type Picture, type PrintedText } from './types'

export type * from './types'

const font = (textSize: number) => `${textSize}px system-ui, sans-serif`

interface Drawing {
  quality: number
  width?: number
  /** Keeps the middle of the picture at these proportions. */
  crop?: { width: number; height: number }
  finish?: (pen: CanvasRenderingContext2D) => void
}

async function draw(uri: string, { quality, width, crop, finish }: Drawing) {
  const source = await createImageBitmap(await (await fetch(uri)).blob())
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
  source.close()
  finish?.(pen)

  const file = await new Promise<Blob | null>((resolve) =>
    canvas.toBlob(resolve, 'image/jpeg', quality / 100),
  )
  if (!file) throw new Error('无法处理图片')
  return { uri: URL.createObjectURL(file), width: canvas.width, height: canvas.height, size: file.size }
}

export function fitImage(picture: Picture, options: FitOptions) {
  let tried: string | undefined
  return fit(picture.width, options, async (width, quality) => {
    if (tried) dropCopy(tried)
    const result = await draw(picture.uri, { quality, width })
    tried = result.uri
    return result
  })
}

/** Keeps the middle of the picture at these proportions. */
export async function cropImage(picture: Picture, crop: { width: number; height: number }): Promise<Picture> {
  const { uri, width, height } = await draw(picture.uri, { quality: 100, crop })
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
  return (await draw(picture.uri, { quality, finish })).uri
}
