import type { ImageManipulatorContext, ImageRef } from 'expo-image-manipulator'
import { dropCopy } from '../files'
import { isAndroid } from '../platform'
import { fit, longestSide } from './fit'
import { middleOf } from './middle'
import { shadow, type FitOptions, type Picture, type PrintedText } from './types'

export type * from './types'

async function encode(
  source: string | ImageRef,
  quality: number,
  change: (context: ImageManipulatorContext) => unknown,
) {
  const { ImageManipulator, SaveFormat } = await import('expo-image-manipulator')
  const context = ImageManipulator.manipulate(source)
  change(context)
  const image = await context.renderAsync()
  const result = await image.saveAsync({ compress: quality / 100, format: SaveFormat.JPEG })
  // A decoded photo takes 50 MB: several would end the app before the garbage collector frees them.
  image.release()
  context.release()
  return result
}

/** Android makes transparent parts black in a JPEG. `printTexts` lays them on white first: so a blank is printed. */
const onWhite = async (picture: Picture) =>
  isAndroid && /\.(png|webp|gif)$/i.test(picture.uri)
    ? printTexts(picture, [{ text: ' ', textSize: 1, color: '#FFFFFF', position: { x: 0, y: 0 } }])
    : picture.uri

/** On Android expo-image-manipulator decodes the whole photo before it makes it smaller: 430 MB for 108 megapixels. */
async function unpackSmall(uri: string, longest: number) {
  const { Image } = await import('expo-image')
  return Image.loadAsync(uri, { maxWidth: longest, maxHeight: longest })
}

/** Loads the photo once: each try begins with the smaller one. */
async function load(picture: Picture) {
  const { width, height } = picture
  const longest = longestSide(picture)
  const { ImageManipulator } = await import('expo-image-manipulator')
  const uri = await onWhite(picture)
  const source = isAndroid ? await unpackSmall(uri, longest) : uri
  const context = ImageManipulator.manipulate(source)
  if (source === uri && Math.max(width, height) > longest) {
    context.resize(width > height ? { width: longest } : { height: longest })
  }
  const image = await context.renderAsync()
  context.release()
  if (typeof source !== 'string') source.release()
  if (uri !== picture.uri) dropCopy(uri)
  return image
}

export async function fitImage(picture: Picture, options: FitOptions) {
  const { File } = await import('expo-file-system')
  const image = await load(picture)
  const size = image.width
  const fitted = fit(size, options, async (width, quality) => {
    const result = await encode(image, quality, (context) => width < size && context.resize({ width }))
    return { ...result, size: new File(result.uri).size }
  })
  return fitted.finally(() => image.release())
}

/** Keeps the middle of the picture at these proportions. */
export async function cropImage(
  picture: Picture,
  shape: { width: number; height: number },
): Promise<Picture> {
  const part = middleOf(picture, shape)
  const width = Math.floor(part.width)
  const height = Math.floor(part.height)
  const originX = Math.floor((picture.width - width) / 2)
  const originY = Math.floor((picture.height - height) / 2)
  const source = await onWhite(picture)
  const { uri } = await encode(source, 100, (context) => context.crop({ originX, originY, width, height }))
  if (source !== picture.uri) dropCopy(source)
  return { uri, width, height }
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
    // A larger photo would be made smaller first, and the texts miss their places.
    maxSize: Math.max(picture.width, picture.height),
    saveFormat: ImageFormat.jpg,
  })
  return uri.includes('://') ? uri : `file://${uri}`
}
