import { Image } from 'react-native'
import { fitImage } from '@/phone/imageTools'

/** WeChat refuses larger ones. */
const maxByteLength = 128 * 1024

const sizeOf = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) =>
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject),
  )

/** The address of a small copy; nothing when there is no picture or it can't be read. */
export async function compressedImage(uri?: string | null) {
  if (!uri) return undefined
  try {
    const copy = await fitImage({ uri, ...(await sizeOf(uri)) }, { quality: 30, maxByteLength })
    return copy.uri
  } catch (error) {
    if (__DEV__) console.log('[Share] error: ', error)
    return undefined
  }
}
