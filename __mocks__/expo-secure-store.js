// The system's encrypted store, kept in memory.
const texts = new Map()
/**
 * The service is part of the name, so one key under two services holds two separate texts.
 */
const nameOf = (key, { keychainService = '' } = {}) => `${keychainService}-${key}`

module.exports = {
  AFTER_FIRST_UNLOCK: 0,
  // A key that was not set, or was deleted, reads as null.
  getItemAsync: async (key, options) => texts.get(nameOf(key, options)) ?? null,
  setItemAsync: async (key, text, options) => void texts.set(nameOf(key, options), text),
  deleteItemAsync: async (key, options) => void texts.delete(nameOf(key, options)),
}
