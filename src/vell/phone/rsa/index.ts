import { randomBytes } from '../randomId'

const toNumber = (bytes: Uint8Array) =>
  BigInt(`0x${Array.from(bytes, (byte) => byte.toString(16).padStart(2, '0')).join('')}`)

const toBytes = (number: bigint, length: number) =>
  Uint8Array.from(
    number
      .toString(16)
      .padStart(length * 2, '0')
      .match(/../g) ?? [],
    (digits) => parseInt(digits, 16),
  )

/** The content of the value that begins at `start`, and where the next value begins. */
function readValue(bytes: Uint8Array, start: number) {
  let length = bytes[start + 1] ?? 0
  let from = start + 2
  if (length > 0x80) {
    const end = from + length - 0x80
    length = Number(toNumber(bytes.subarray(from, end)))
    from = end
  }
  return { content: bytes.subarray(from, from + length), next: from + length }
}

/** Reads the two numbers out of a key written as its base64 text. */
function readKey(text: string) {
  const bytes = Uint8Array.from(atob(text), (letter) => letter.charCodeAt(0))
  const info = readValue(bytes, 0).content
  const packed = readValue(info, readValue(info, 0).next).content
  const numbers = readValue(packed, 1).content // after the count of unused bits
  const modulus = readValue(numbers, 0)
  const exponent = readValue(numbers, modulus.next)
  return { modulus: toNumber(modulus.content), exponent: toNumber(exponent.content) }
}

function power(base: bigint, exponent: bigint, modulus: bigint) {
  let result = 1n
  for (
    let rest = exponent, factor = base % modulus;
    rest > 0n;
    rest >>= 1n, factor = (factor * factor) % modulus
  ) {
    if (rest & 1n) result = (result * factor) % modulus
  }
  return result
}

/** No byte of the padding may be 0, which marks its end. */
const padding = (length: number) => {
  const bytes: number[] = []
  while (bytes.length < length) bytes.push(...randomBytes(length).filter(Boolean))
  return bytes.slice(0, length)
}

/** PKCS #1 version 1.5, as base64 text. Fails when the text is too long for the key. */
export function encryptRsa(text: string, publicKey: string) {
  const { modulus, exponent } = readKey(publicKey)
  const size = Math.ceil(modulus.toString(16).length / 2)
  const message = new TextEncoder().encode(text)
  if (message.length > size - 11) throw new Error('内容过长，无法加密')
  const block = Uint8Array.from([0, 2, ...padding(size - message.length - 3), 0, ...message])
  return btoa(String.fromCharCode(...toBytes(power(toNumber(block), exponent, modulus), size)))
}
