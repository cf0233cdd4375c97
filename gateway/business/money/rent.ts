import dayjs from 'dayjs'
import type { Amount } from '@/services/apis/types'
import { money } from '@/services/money'
import { numberOf } from '@/services/numberOf'
import type { Demand } from '../../records/opportunities'
import { TIME } from '../../time'

// Sums are calculated in whole cents, so that they add up on every screen.
export const cents = (yuan: Amount | null | undefined) => Number(money.print(money.multiply(yuan, 100), 0))
export const yuan = (sum: number) => money.print(money.multiply(sum, '0.01'))

/** For so many days a month's rent is paid. */
export const MONTH = 30

/** The price that is left where a line names none. */
// prettier-ignore
const byMonth = { name: 'taxMonthPrice', shownAs: 'taxMonthPrice', way: 'MONTH', days: MONTH, unit: '元/台/30日' } as const

/** Every kind of price: what forms and orders call it, for how many days it is, and how papers say it. */
// prettier-ignore
const kinds = [
  { name: 'taxMachineTeamPrice', shownAs: 'taxMachineTeamPrice', way: 'MACHINE_TEAM', days: 1, unit: '元/台班' },
  { name: 'machineTeamPrice', shownAs: 'taxMachineTeamPrice', way: 'MACHINE_TEAM', days: 1, unit: '元/台班（不含税）' },
  { name: 'monthPrice', shownAs: 'taxMonthPrice', way: 'MONTH', days: MONTH, unit: '元/台/30日（不含税）' },
  { name: 'taxDayPrice', shownAs: 'taxDayPrice', way: 'DAY', days: 1, unit: '元/台/日' },
  byMonth,
] as const

/** What a line of machines costs, and for how long it is wanted. */
export type Priced = Pick<Demand, 'leasingDays' | 'taxDayPrice' | 'taxMonthPrice' | 'lease'>

/** The price that counts for a line: the first kind that it names, but by the day only where it is short. */
export function rateOf(line: Priced) {
  const prices = { ...line, ...line.lease }
  const isShort = line.leasingDays < MONTH
  const kind = kinds.find(({ name, way }) => numberOf(prices[name]) > 0 && (way !== 'DAY' || isShort))
  const { name, unit, ...rate } = kind ?? byMonth
  const price = cents(prices[name])
  /** A stay that is paid by the day never costs more than one by the month. */
  const most = rate.way === 'DAY' ? cents(prices.taxMonthPrice) : 0
  return { ...rate, price, most, text: `${Number(yuan(price))}${unit}` }
}

/** A line's prices as orders show them. */
export function shownPrices(line: Priced) {
  const { way, shownAs, price } = rateOf(line)
  return { valuationWay: way, taxMonthPrice: line.taxMonthPrice, [shownAs]: price / 100 }
}

/** What one machine costs for so many days: at 200 a day and 3000 a month, 10 cost 2000, 20 cost 3000 and 45 cost 4500. */
export function rentFor(line: Priced, stay: number) {
  const { price, days, most } = rateOf(line)
  const rent = (stay * price) / days
  return Math.round(most ? Math.min(rent, most * Math.max(stay / MONTH, 1)) : rent)
}

/** What machines cost in their first month, or in a shorter lease. */
export const firstRent = (lines: (Priced & { num: number })[]) =>
  lines.reduce((sum, line) => sum + line.num * rentFor(line, Math.min(line.leasingDays, MONTH)), 0)

/** When the longest lease ends: in the evening of its last day, or at noon where it has half a day. */
export function endOfLease(entry: string, lines: Pick<Demand, 'leasingDays'>[]) {
  const days = Math.max(...lines.map(({ leasingDays }) => leasingDays), 0) || MONTH
  return dayjs(entry)
    .add(Math.ceil(days) - 1, 'day')
    .hour(days % 1 ? 12 : 18)
    .format(TIME)
}
