// The system's encrypted store, kept in memory.
const texts = new Map()

module.exports = {
  AFTER_FIRST_UNLOCK: 0,
  getItemAsync: async (key) => texts.get(key) ?? null,
  setItemAsync: async (key, text) => void texts.set(key, text),
  deleteItemAsync: async (key) => void texts.delete(key),
}
