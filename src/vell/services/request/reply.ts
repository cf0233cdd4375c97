/** Texts, and numbers as they stand between them. */
const TOKENS = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g

const keepDigits = (token: string) =>
  /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token

/** Most replies have no such number, and need no second look. */
const mayHoldLongNumbers = (text: string) => /[:[,]\s*-?\d{16}/.test(text)

/** The reply's record; ids that are too long for a number become texts, so that none loses its last digits. */
export function readReply(text: unknown): unknown {
  if (typeof text !== 'string') return text
  try {
    return JSON.parse(mayHoldLongNumbers(text) ? text.replace(TOKENS, keepDigits) : text)
  } catch {
    return text
  }
}
