/** Texts, and numbers as they stand between them. */
const TOKENS = /"[^"\\]*(?:\\.[^"\\]*)*"|-?\d[\d.eE+-]*/g

const keepDigits = (token: string) =>
  /^-?\d{16,}$/.test(token) && !Number.isSafeInteger(Number(token)) ? `"${token}"` : token

/** Most replies have no number of 16 digits, and are read as they are. */
const mayHoldLongNumbers = (text: string) => /[:[,]\s*-?\d{16}/.test(text)

/** Members that hold a phone number, where it comes without quotes. */
const BARE_PHONES = /((?:phone|mobile)\w*"\s*:\s*)(\d{5,})(?=\s*[,}])/gi

/**
 * The reply's record. Phone numbers are texts, whichever way they come, and so are ids that are too long for a number:
 * none loses its last digits.
 */
export function readReply(text: unknown): unknown {
  if (typeof text !== 'string') return text
  const json = text.replace(BARE_PHONES, '$1"$2"')
  try {
    return JSON.parse(mayHoldLongNumbers(json) ? json.replace(TOKENS, keepDigits) : json)
  } catch {
    return text
  }
}
