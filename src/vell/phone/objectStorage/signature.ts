import { hmac } from '@noble/hashes/hmac.js'
import { sha1 } from '@noble/hashes/legacy.js'
import { utf8ToBytes } from '@noble/hashes/utils.js'
import type { Credentials } from './types'

const sign = (secret: string, text: string) =>
  btoa(String.fromCharCode(...hmac(sha1, utf8ToBytes(secret), utf8ToBytes(text))))

/** The headers by which the bucket knows that the server allows this one upload. `time` is the bucket's. */
export function signedHeaders(credentials: Credentials, type: string, time: number) {
  const date = new Date(time).toUTCString()
  const { tmpSecretId, tmpSecretKey, sessionToken, bucketName, objectKey } = credentials
  const own = { 'x-oss-date': date, 'x-oss-security-token': sessionToken }
  const lines = ['PUT', '', type, date, ...Object.entries(own).map(([name, value]) => `${name}:${value}`)]
  const signature = sign(tmpSecretKey, [...lines, `/${bucketName}/${objectKey}`].join('\n'))
  return { ...own, 'Content-Type': type, Authorization: `OSS ${tmpSecretId}:${signature}` }
}
