import { readJson } from '../readJson'

/** Members that hold a phone number, where it comes without quotes. */
const BARE_PHONES = /((?:phone|mobile)\w*"\s*:\s*)(\d{5,})(?=\s*[,}])/gi

/** The reply's record. Phone numbers are texts, whichever way they come. */
export function readReply(text: unknown): unknown {
  if (typeof text !== 'string') return text
  try {
    return readJson(text.replace(BARE_PHONES, '$1"$2"'))
  } catch {
    return text
  }
}
