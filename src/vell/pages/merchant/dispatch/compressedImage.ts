import { Image } from 'react-native'
import { fitImage } from '@/phone/imageTools'
import { overHttps } from '@/phone/links/rules'
import { sleep } from '@/services/sleep'

/** WeChat refuses larger pictures. */
const maxByteLength = 128 * 1024

const sizeOf = (uri: string) =>
  new Promise<{ width: number; height: number }>((resolve, reject) =>
    Image.getSize(uri, (width, height) => resolve({ width, height }), reject),
  )

async function smallCopy(uri: string) {
  try {
    const copy = await fitImage({ uri, ...(await sizeOf(uri)) }, { quality: 30, maxByteLength })
    return copy.uri
  } catch (error) {
    if (__DEV__) console.log('[Share] error: ', error)
    return undefined
  }
}

/** Milliseconds that a share waits for its picture. */
const patience = 5000

/** The address of a small copy; nothing when there is no picture, or none that can be had now. */
export const compressedImage = async (uri?: string | null) =>
  uri ? Promise.race([smallCopy(overHttps(uri)), sleep(patience).then(() => undefined)]) : undefined
