import { base64UrlToBytes, bytesToBase64Url } from './base64'

/** The platform's codec for texts inside links: UTF-8 as base64 with the letters that an address may hold. */
export const encoder = {
  encode: (text: string) => bytesToBase64Url(new TextEncoder().encode(text)),
  decode: (code: string) => new TextDecoder('utf-8', { fatal: true }).decode(base64UrlToBytes(code)),
}
