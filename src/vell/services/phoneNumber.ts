export const PHONE_LENGTH = 11

export const isPhoneNumber = (text: unknown) => /^1\d{10}$/.test(String(text ?? ''))

/** Without what numbers pasted from contacts bring along: blanks, dashes, invisible marks and the country's code. */
export const telOf = (text: string) =>
  text.replace(/[-\s\u200b-\u200f\u202a-\u202e]/g, '').replace(/^(\+|00)86/, '')

/** The phone number at the end of a text, whatever stands before it. */
export const phoneNumberIn = (text: string) => /1[3-9]\d{9}$/.exec(text.replace(/\D/g, ''))?.[0]

/** What a key or a paste makes of a number in a field that takes so many digits. */
export function typedTel(before: string, typed: string, maxLength: number) {
  const isKey = typed.length === before.length + 1
  const tel = (!isKey && phoneNumberIn(typed)) || telOf(typed)
  // In a full field a further digit would only push out another one.
  return isKey && tel.length > maxLength ? before : tel.slice(0, maxLength)
}
