import { constants, generateKeyPairSync, privateDecrypt } from 'node:crypto'
import { encryptRsa } from './'

const { privateKey, publicKey } = generateKeyPairSync('rsa', { modulusLength: 1024 })
const key = publicKey.export({ type: 'spki', format: 'der' }).toString('base64')

/** Decrypts without Node's own test of the padding, which newer versions refuse, and takes the padding off. */
function decrypt(text: string) {
  const block = privateDecrypt(
    { key: privateKey, padding: constants.RSA_NO_PADDING },
    Buffer.from(text, 'base64'),
  )
  expect([block[0], block[1]]).toEqual([0, 2])
  const end = block.indexOf(0, 2)
  expect(end).toBeGreaterThanOrEqual(10)
  return block.subarray(end + 1).toString()
}

it('is readable with the private key only, and never looks the same twice', () => {
  const texts = Array.from({ length: 50 }, (_, index) => `手机号 1380000${index}`)
  const encrypted = texts.map((text) => encryptRsa(text, key))
  expect(encrypted.map(decrypt)).toEqual(texts)
  expect(encryptRsa('a', key)).not.toBe(encryptRsa('a', key))
})

it('takes as much as the key allows and no more', () => {
  expect(decrypt(encryptRsa('a'.repeat(117), key))).toHaveLength(117)
  expect(() => encryptRsa('a'.repeat(118), key)).toThrow('内容过长')
})
