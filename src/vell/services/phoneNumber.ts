export const PHONE_LENGTH = 11

export const isPhoneNumber = (text: unknown) => /^1\d{10}$/.test(String(text ?? ''))

/** Without what numbers pasted from contacts bring along: blanks, dashes, invisible marks and the country's code. */
export const telOf = (text: string) =>
  text.replace(/[-\s\u200b-\u200f\u202a-\u202e]/g, '').replace(/^(\+|00)86/, '')

/** The phone number at the end of a text, whatever stands before it. */
export const phoneNumberIn = (text: string) => /1[3-9]\d{9}$/.exec(text.replace(/\D/g, ''))?.[0]

/** What a key or a paste makes of a number in a field that takes so many characters. */
export function typedNumber(before: string, typed: string, maxLength: number, pasted = telOf) {
  const isKey = typed.length === before.length + 1
  const number = isKey ? telOf(typed) : pasted(typed)
  // In a full field a further digit is left out, or it would push out the last one.
  return isKey && number.length > maxLength ? before : number.slice(0, maxLength)
}

export const typedTel = (before: string, typed: string, maxLength: number) =>
  typedNumber(before, typed, maxLength, (text) => phoneNumberIn(text) || telOf(text))

/** Whether a name or a phone number holds what is searched for; people write or paste the number in groups. */
export function isFoundIn(words: readonly (string | null | undefined)[], search: string) {
  const tel = telOf(search)
  const texts = /^\d+$/.test(tel) ? [search, tel] : [search]
  return !search || texts.some((text) => words.some((word) => word?.includes(text)))
}
