const letters = 'ABCDEFGHIJKLMNOPQRSTUVWXYZabcdefghijklmnopqrstuvwxyz0123456789-_'

export function bytesToBase64Url(bytes: Uint8Array) {
  let text = ''
  for (let at = 0; at < bytes.length; at += 3) {
    const rest = bytes.length - at
    const word = ((bytes[at] ?? 0) << 16) | ((bytes[at + 1] ?? 0) << 8) | (bytes[at + 2] ?? 0)
    for (let part = 0; part < Math.min(rest, 3) + 1; part++) text += letters[(word >> (18 - part * 6)) & 63]
  }
  return text
}

/** Reads the everyday letters "+" and "/" too, and ignores the padding. */
export function base64UrlToBytes(text: string) {
  const bytes: number[] = []
  let word = 0
  let bits = 0
  for (const letter of text.replace(/=+$/, '').replace(/\+/g, '-').replace(/\//g, '_')) {
    const value = letters.indexOf(letter)
    if (value < 0) throw new Error('Not a base64 text')
    word = ((word << 6) | value) & 0xffffff
    bits += 6
    if (bits < 8) continue
    bits -= 8
    bytes.push((word >> bits) & 255)
  }
  return Uint8Array.from(bytes)
}
