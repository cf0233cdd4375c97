import { money } from '@/services/money'

/**
 * Whether there is more than one number in it, as in cells of a table or a list of prices: written together they would
 * make another one. Only what has no decimals, such as a bank account, is written in groups.
 */
const holdsSeveral = (text: string, isDecimal: boolean) => {
  const between = text.split(/[\d０-９]+/).slice(1, -1)
  return (isDecimal ? /[\s元¥￥]/ : /[\t\r\n元¥￥]/).test(between.join(''))
}

const plainSign = (sign: string) => (sign === '。' ? '.' : String.fromCharCode(sign.charCodeAt(0) - 0xfee0))

const withoutUnits = (text: string) => text.replace(/[\s¥￥元]/g, '')

const readTyped = (text: string) =>
  withoutUnits(text)
    .replace(/[！-～。]/g, plainSign)
    .replace(/,(?=\d{3}(?!\d))/g, '')

/**
 * Without what tables and messages write around a number; whatever else is wrong in it, the field's rules tell. They also
 * get the comma between two numbers: "8000，200" is not 8000200.
 */
const readPasted = (text: string) =>
  withoutUnits(text)
    .replace(/\d，|[！-～。]/g, (sign) => (sign.length > 1 ? sign : plainSign(sign)))
    .replace(/^\D*\d{1,3}(,\d{3})+(?!,?\d)/, (thousands) => thousands.replaceAll(',', ''))

/** A point has a digit before it, or the field's rules refuse the number. */
export const withZero = (number: string) => number.replace(/^\./, '0.')

/** Whether one text is the other without a piece of it. */
const isCutFrom = (whole: string, rest: string) => {
  const gap = whole.length - rest.length
  return gap > 0 && [...rest, ''].some((_, at) => whole.slice(0, at) + whole.slice(at + gap) === rest)
}

/**
 * What a key or a paste makes of a number in a field that takes so many characters; undefined when it can't be taken. A
 * number is never cut, as that would make another one of it: what is pasted may only be rounded to cents, and lose the zeros
 * at its end. A stored one may be longer.
 */
export function numberText(before: string, typed: string, maxLength: number, isDecimal: boolean) {
  const isCut = isCutFrom(before, typed)
  const isKey = typed.length === before.length + 1 && isCutFrom(typed, before)
  const isPasted = !isCut && !isKey
  if (isPasted && holdsSeveral(typed, isDecimal)) return undefined
  const room = Math.max(maxLength, before.length)
  // Where two numbers stand, the next digit that is deleted may not join them.
  let number = isCut ? typed : isPasted ? readPasted(typed) : readTyped(typed)
  // Where the digits before a point were deleted, new ones follow: a 0 would stand in their way, on Android behind them.
  if (isDecimal && (number === '.' || !before)) number = withZero(number)
  if (isPasted && number.length > room) {
    if (/^-?\d*\.\d{3,}$/.test(number)) number = money.print(number)
    while (number.length > room && /\.\d*0$/.test(number)) number = number.replace(/\.?0$/, '')
  }
  return number.length > room ? undefined : number
}
