import type { Amount } from './apis/types'

/** As servers and inputs give it; what is no number counts as 0. */
type Given = Amount | null | undefined

/** Whole `units` with the point so many `places` from their end. */
type Decimal = { units: bigint; places: number }

const nothing: Decimal = { units: 0n, places: 0 }

const withZeros = (units: bigint, count: number) => BigInt(`${units}${'0'.repeat(count)}`)

function read(amount: Given): Decimal {
  const text = String(amount ?? '').trim()
  const isNumber = /^[+-]?\d*\.?\d*(e[+-]?\d+)?$/i.test(text) && Number.isFinite(Number(text))
  if (!isNumber || !Number(text)) return nothing
  const [digits = '', power] = text.toLowerCase().split('e')
  const [whole = '', fraction = ''] = digits.split('.')
  const units = BigInt(whole + fraction)
  const places = fraction.length - Number(power ?? 0)
  return places < 0 ? { units: withZeros(units, -places), places: 0 } : { units, places }
}

function write({ units, places }: Decimal) {
  const digits = String(units < 0n ? -units : units).padStart(places + 1, '0')
  const point = digits.length - places
  return `${units < 0n ? '-' : ''}${digits.slice(0, point)}${places ? '.' : ''}${digits.slice(point)}`
}

/** Without the zeros that say nothing. */
const writeShort = (sum: Decimal) => (sum.places ? write(sum).replace(/\.?0+$/, '') : write(sum))

function plus(one: Decimal, other: Decimal): Decimal {
  const places = Math.max(one.places, other.places)
  return { units: unitsAt(one, places) + unitsAt(other, places), places }
}

/** The units of the sum with `wanted` decimal places. Half a unit goes up, also below 0. */
function unitsAt({ units, places }: Decimal, wanted: number) {
  if (places <= wanted) return withZeros(units, wanted - places)
  const step = withZeros(2n, places - wanted)
  const raised = 2n * units + step / 2n
  const rest = ((raised % step) + step) % step
  return (raised - rest) / step
}

/**
 * Calculates with amounts of money. Binary numbers lose cents: 0.1 + 0.2 is not 0.3. Results are texts, "0.3", which may
 * go into the next calculation, to the server or to `print`.
 */
export const money = {
  add: (...amounts: Given[]) => writeShort(amounts.map(read).reduce(plus, nothing)),
  subtract: (from: Given, amount: Given) => money.add(from, money.multiply(amount, -1)),
  multiply: (one: Given, other: Given) => {
    const [a, b] = [read(one), read(other)]
    return writeShort({ units: a.units * b.units, places: a.places + b.places })
  },
  /** Above 0 when the first is more, below 0 when it is less. */
  compare: (one: Given, other: Given) => Number(money.subtract(one, other)),
  /** "1234.50". Half a cent goes up. */
  print: (amount: Given, places = 2) => write({ units: unitsAt(read(amount), places), places }),
}

export const priceUtil = {
  /** "1234.50", of a text the number that it begins with. */
  toTwoFloat(value?: Amount | null) {
    const amount = typeof value === 'string' ? parseFloat(value || '0') : value
    return Number.isNaN(amount) && typeof value === 'string' ? 'NaN' : money.print(amount)
  },

  /** "1,234.50". */
  formatMoney: (value?: Amount | null) =>
    value
      ? Number(value).toLocaleString('en-US', { minimumFractionDigits: 2, maximumFractionDigits: 20 })
      : '0.00',
}

/** A typed sum as it is sent: "12." and "012" are 12. Whatever is no sum stays as it is. */
export const plainAmount = <Given extends Amount | null | undefined>(amount: Given) =>
  typeof amount === 'string' && /^\d+\.?\d*$/.test(amount) ? amount.replace(/^0+(?=\d)|\.$/g, '') : amount

/** A record with its sums as they are sent. */
export const withPlainAmounts = <Values extends object>(
  values: Values,
  ...names: (keyof Values)[]
): Values => ({
  ...values,
  ...Object.fromEntries(
    names.filter((name) => name in values).map((name) => [name, plainAmount(values[name] as Amount)]),
  ),
})
