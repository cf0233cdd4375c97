/**
 * Gives tests real random bytes and ids from Node's own crypto.
 */
const { getRandomValues, randomBytes, randomUUID } = require('node:crypto')

module.exports = {
  getRandomValues,
  getRandomBytes: (count) => new Uint8Array(randomBytes(count)),
  randomUUID,
}
