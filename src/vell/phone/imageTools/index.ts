import { fit } from './fit'
import { shadow, type FitOptions, type Picture, type PrintedText } from './types'

export type * from './types'

async function encode(uri: string, quality: number, width?: number) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const context = ImageManipulator.manipulate(uri)
  if (width) context.resize({ width })
  const image = await context.renderAsync()
  return image.saveAsync({ compress: quality / 100, format: SaveFormat.JPEG })
}

export async function fitImage(picture: Picture, options: FitOptions) {
  const { File } = await import('expo-file-system')
  return fit(picture, options, async (width, quality) => {
    const result = await encode(picture.uri, quality, width < picture.width ? width : undefined)
    return { ...result, size: new File(result.uri).size }
  })
}

const isWide = (letter: string) => letter > '\u2e80'

/** Phones offer no measure outside their views: close enough to end lines on the right. */
export const measureText = async (text: string, textSize: number) => ({
  width: [...text].reduce((width, letter) => width + textSize * (isWide(letter) ? 1 : 0.56), 0),
  height: textSize * 1.17,
})

/** A copy with the texts printed into it. */
export async function printTexts(picture: Picture, texts: PrintedText[], quality = 100) {
  const { default: Marker, ImageFormat } = await import('react-native-image-marker')
  const { uri } = await Marker.markText({
    backgroundImage: { src: picture.uri },
    watermarkTexts: texts.map(({ text, textSize, color, position }) => ({
      text,
      position: { X: position.x, Y: position.y },
      style: {
        color,
        fontSize: textSize,
        shadowStyle: { dx: 0, dy: 0, radius: shadow.reach * textSize, color: shadow.color },
      },
    })),
    quality,
    saveFormat: ImageFormat.jpg,
  })
  return uri.includes('://') ? uri : `file://${uri}`
}
