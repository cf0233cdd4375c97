/** Texts, and numbers as they stand between them. */
const TOKENS = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g

const keepDigits = (token: string) =>
  /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token

/** Most texts have no number of 16 digits, and are read as they are. */
const mayHoldLongNumbers = (text: string) => /[:[,]\s*-?\d{16}/.test(text)

/**
 * What a JSON text of a server, a message or a link holds. Ids that are too long for a number are texts: none loses its
 * last digits.
 */
export const readJson = (json: string): unknown =>
  JSON.parse(mayHoldLongNumbers(json) ? json.replace(TOKENS, keepDigits) : json)
