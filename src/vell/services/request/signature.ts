import { hmac } from '@noble/hashes/hmac.js'
import { sha256 } from '@noble/hashes/sha2.js'
import { bytesToHex, utf8ToBytes } from '@noble/hashes/utils.js'

export type Signed = {
  salt: string
  method: string
  /** The path of the full address, without query. */
  path: string
  /** The query as it travels, "a=1&b=2"; its order does not matter. */
  query: string
  /** The body's text as it travels; empty for forms and for calls without a body. */
  body: string
  timestamp: string
  nonce: string
}

/** The text that proves to the gateway who sent a request and that nobody changed it. */
export function sign({ salt, method, path, query, body, timestamp, nonce }: Signed) {
  const parts = [
    method.toUpperCase(),
    path,
    // Browsers write an apostrophe as %27 on the way out, phones may not.
    query.replaceAll('%27', "'").split('&').filter(Boolean).sort().join('&'),
    bytesToHex(sha256(utf8ToBytes(body))),
    timestamp,
    nonce,
  ]
  return bytesToHex(hmac(sha256, utf8ToBytes(salt), utf8ToBytes(parts.join('\n'))))
}
