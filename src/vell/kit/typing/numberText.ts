/** Whether there is more than one number in it, as in cells of a table: written together they would make another one. */
const holdsSeveral = (text: string) => /[\d０-９][\s\S]*[\t\r\n][\s\S]*[\d０-９]/.test(text)

const plainSign = (sign: string) => (sign === '。' ? '.' : String.fromCharCode(sign.charCodeAt(0) - 0xfee0))

/** Without what tables and messages write around a number; whatever else is wrong in it, the field's rules tell. */
const numberIn = (text: string) =>
  text
    .replace(/[！-～。]/g, plainSign)
    .replace(/[\s¥￥元]/g, '')
    .replace(/,(?=\d{3}(?!\d))/g, '')

/** A point has a digit before it, or the field's rules refuse the number. */
export const withZero = (number: string) => number.replace(/^\./, '0.')

/** Whether a single key has made one text of the other. */
const isKey = (before: string, typed: string) =>
  typed.length === before.length + 1 &&
  [...typed].some((_, at) => typed.slice(0, at) + typed.slice(at + 1) === before)

/**
 * What a key or a paste makes of a number in a field that takes so many characters; undefined when it can't be taken. A
 * number is never cut, as that would make another one of it: only zeros at the end of what is pasted may go. A stored one
 * may be longer.
 */
export function numberText(before: string, typed: string, maxLength: number, isDecimal: boolean) {
  if (holdsSeveral(typed)) return undefined
  const room = Math.max(maxLength, before.length)
  let number = numberIn(typed)
  // Where the digits before a point were deleted, new ones follow: a 0 would stand in their way, on Android behind them.
  if (isDecimal && (number === '.' || !before)) number = withZero(number)
  while (number.length > room && /\.\d*0$/.test(number) && !isKey(before, typed))
    number = number.replace(/\.?0$/, '')
  return number.length > room ? undefined : number
}
